import { StyleSheet } from 'react-native';

import { formatPlayerStat } from '../game/tables';
import { cardColors } from './cardColors';
import type { CardPlayer } from './cardRecords';
import { versionArt } from './cardSources';
import { CachedImageBackground } from './parts/CachedImageBackground';
import { CardText } from './parts/CardText';
import { chooseLayout } from './seasonLayouts';

interface Props {
  player: CardPlayer;
  width: number;
  height: number;
  /** Replaces a short card instead of a small regular one. */
  short?: boolean;
}

/** A light placeholder for a card while a list is flung: the same art and the largest texts. */
export function LightCard({ player, width, height, short }: Props) {
  const version = player.playerVersion;
  const { oneArt, regularPadding = 0, shortPadding = 0 } = chooseLayout(player);
  const colors = cardColors(version);
  const padding = height * (short ? shortPadding : regularPadding);
  return (
    <CachedImageBackground
      source={versionArt(version, { short, small: !oneArt })}
      placeholderColor={colors.bar}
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
