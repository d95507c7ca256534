/*
 * Arranges a player's stat groups in a grid of three rows with a thin line between them. The
 * numbers are computed once for all groups by `playerAttributes`, and the grid then picks each
 * block by name.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { playerAttributes } from './statGroups';
import { StatsBlock } from './StatsBlock';
import type { PlayerStats } from './statTable';

interface Props {
  player: PlayerStats;
  /** If set, its stats are shown instead, with the difference to `player`. */
  comparePlayer?: PlayerStats;
}

/**
 * Each entry is a row, so reading down gives pace, shooting and passing on the left, and
 * dribbling, defending and physical on the right. Changing the order here moves the blocks without
 * touching the calculation.
 */
const pairs = [
  ['pace', 'dribbling'],
  ['shooting', 'defending'],
  ['passing', 'physical'],
] as const;

/** The six stat groups, two to a row. */
export function PlayerAttributes({ player, comparePlayer }: Props) {
  const lineColor = useTheme()['text-basic-color'];
  // `comparePlayer` is passed on even when it is undefined, so the choice between plain and
  // compared stats is made in there.
  const groups = playerAttributes(player, comparePlayer);
  return (
    <View>
      {pairs.map((pair, index) => (
        <Fragment key={pair[0]}>
          {index > 0 && <View style={[styles.line, { backgroundColor: lineColor }]} />}
          <View style={styles.row}>
            {pair.map((face) => (
              <View key={face} style={styles.half}>
                <StatsBlock {...groups[face]} />
              </View>
            ))}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Equal `flex` keeps both columns the same width whatever their blocks contain.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(5), paddingHorizontal: space(3), paddingVertical: 10 },
  line: { alignSelf: 'center', width: '80%', height: 1 },
  half: { flex: 1 },
});
