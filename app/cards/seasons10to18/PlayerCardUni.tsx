/*
 * Holds the regular and the short card of the universal seasons. Both take the season's design,
 * scale it and pass it to UniversalCard together with the art and the colours of name and bar,
 * which are settled here because the two kinds of card use different ones. The regular card adds
 * stats and a chemistry block.
 */
import { tinyCardIcon } from '../../core/media/tinyCardIcon';
import { cardColors } from '../cardColors';
import { DEFAULT_CARD_SIZE, getCardAspectRation } from '../cardGeometry';
import type { RegularCardProps, ShortCardProps } from '../cardInputs';
import { regularCardImageSource } from '../cardSources';
import type { UniversalSeason } from '../chooseDesign';
import { useSheet } from '../sheets';
import { ChemistryBlock } from './ChemistryBlock';
import { regularDesigns } from './regularDesigns';
import { shortDesigns } from './shortDesigns';
import { UniversalCard } from './UniversalCard';
import { UniversalPlayerStats } from './UniversalPlayerStats';

export function PlayerCardUni(props: RegularCardProps & { season: UniversalSeason }) {
  const { season, player, chemistry, onPress, renderImage } = props;
  // Zero counts as missing here. The fallback width goes with the default height, whatever height
  // the props give.
  const width = props.width || DEFAULT_CARD_SIZE.height * getCardAspectRation(season);
  const height = props.height || DEFAULT_CARD_SIZE.height;
  // The sheet, the card and the stats all receive these resolved sizes, so shares and drawn
  // lengths agree.
  const sheet = useSheet(regularDesigns[season], width, height);
  const colors = cardColors(player.playerVersion);
  // Without a chemistry style, or in a design with no place for one, null is passed instead of a
  // block.
  return (
    <UniversalCard
      {...{ season, sheet, width, height, player, onPress, renderImage }}
      art={regularCardImageSource(player.playerVersion, props.smallCard)}
      nameColor={colors.text}
      barColor={colors.top}
      stats={<UniversalPlayerStats sheet={sheet} cardWidth={width} player={player} onPress={onPress} />}
      chemistry={
        chemistry && sheet.chemistry ? (
          <ChemistryBlock
            chemistry={chemistry}
            style={sheet.chemistry}
            cardWidth={width}
            color={colors.text}
            onPress={onPress}
          />
        ) : null
      }
    />
  );
}

export function PlayerCardShortUni(props: ShortCardProps & { season: UniversalSeason }) {
  const { season, cardWidth: width, cardHeight: height, onPress } = props;
  // The slot wraps the player, so it is unpacked first; its other fields are not passed on.
  const { player } = props.player;
  const version = player.playerVersion;
  const sheet = useSheet(shortDesigns[season], width, height);
  const colors = cardColors(version);
  return (
    <UniversalCard
      {...{ season, sheet, width, height, player, onPress }}
      art={tinyCardIcon(version.image, version.season).imageSource}
      nameColor={colors.tinyText}
      barColor={colors.tinyTop}
    />
  );
}
