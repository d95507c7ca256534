/*
 * Holds the two entry points for classic cards. Each picks the layout of its season, scales it to
 * the card's size and leaves the drawing to ClassicCard. The regular card also builds the stats
 * and chemistry nodes, while the short one passes neither.
 */
import { cardColors } from '../cardColors';
import { DEFAULT_CARD_SIZE, getCardAspectRation } from '../cardGeometry';
import type { RegularCardProps, ShortCardProps } from '../cardInputs';
import type { ClassicSeason } from '../seasonLayouts';
import { useSheet } from '../sheets';
import { ChemistryBlock } from './ChemistryBlock';
import { regularLayouts } from './regularLayouts';
import { shortLayouts } from './shortLayouts';
import { ClassicCard } from './ClassicCard';
import { ClassicStats } from './ClassicStats';

export function PlayerCardClassic(props: RegularCardProps & { season: ClassicSeason }) {
  const { season, player, chemistry, onPress, renderImage } = props;
  // A missing or zero width comes from the default height and the season's ratio. A height given
  // in the props does not enter into it.
  const width = props.width || DEFAULT_CARD_SIZE.height * getCardAspectRation(season);
  const height = props.height || DEFAULT_CARD_SIZE.height;
  const sheet = useSheet(regularLayouts[season], width, height);
  // The chemistry block needs both a chosen style and a place for it in the season's layout.
  return (
    <ClassicCard
      {...{ season, sheet, width, height, player, onPress, renderImage }}
      small={props.smallCard}
      stats={<ClassicStats sheet={sheet} cardWidth={width} player={player} onPress={onPress} />}
      chemistry={
        chemistry && sheet.chemistry ? (
          <ChemistryBlock
            chemistry={chemistry}
            style={sheet.chemistry}
            cardWidth={width}
            color={cardColors(player.playerVersion).text}
            onPress={onPress}
          />
        ) : null
      }
    />
  );
}

export function PlayerCardShortClassic(props: ShortCardProps & { season: ClassicSeason }) {
  const { season, cardWidth: width, cardHeight: height, onPress } = props;
  // The `player` prop is a squad slot; the player shown on the card is nested in it.
  const { player } = props.player;
  const sheet = useSheet(shortLayouts[season], width, height);
  return <ClassicCard {...{ season, sheet, width, height, player, onPress }} short />;
}
