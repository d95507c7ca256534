import { StyleSheet } from 'react-native';

import { formatPlayerStat } from '../game/tables';
import { cardColors } from './cardColors';
import type { CardPlayer } from './cardRecords';
import { versionArt } from './cardSources';
import { CachedImageBackground } from './parts/CachedImageBackground';
import { CardText } from './parts/CardText';
import { chooseDesign } from './seasonDesigns';

interface Props {
  player: CardPlayer;
  width: number;
  height: number;
  /** Stands in for a short card, else for a small regular one. */
  short?: boolean;
}

/** A card's stand-in during a fling: the same art in the same place, with what can be read at that speed. */
export function LightCard({ player, width, height, short }: Props) {
  const version = player.playerVersion;
  const { oneArt, regularPadding = 0, shortPadding = 0 } = chooseDesign(player);
  const colors = cardColors(version);
  const padding = height * (short ? shortPadding : regularPadding);
  return (
    <CachedImageBackground
      source={versionArt(version, { short, small: !oneArt })}
      ground={colors.bar}
      style={[styles.card, { width: width - padding, height: height - padding, margin: padding / 2 }]}
    >
      <CardText fontFamily="CardDisplay-CondensedBold" fontSize={0.14 * height} color={colors.top}>
        {`${formatPlayerStat(player.rating)} ${player.position ?? ''}`}
      </CardText>
      <CardText
        oneLine
        fontFamily="CardDisplay-CondensedMedium"
        fontSize={0.08 * height}
        lineHeight={0.12 * height}
        color={colors.top}
      >
        {player.shortname ?? ''}
      </CardText>
    </CachedImageBackground>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', justifyContent: 'center' } });
