import { View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { playerAttributes } from './statGroups';
import { StatsBlock } from './StatsBlock';
import type { PlayerStats } from './statTable';

interface Props {
  player: PlayerStats;
  /** Shown in the player's place, with its differences to him. */
  comparePlayer?: PlayerStats;
}

const pairs = [
  ['pace', 'dribbling'],
  ['shooting', 'defending'],
  ['passing', 'physical'],
] as const;

/** The six stat groups, two to a row. */
export function PlayerAttributes({ player, comparePlayer }: Props) {
  const styles = useStyles();
  const groups = playerAttributes(player, comparePlayer);
  return (
    <View style={styles.grid}>
      {pairs.map((pair, index) => (
        <View key={pair[0]} style={[styles.row, index > 0 && styles.ruled]}>
          {pair.map((face) => (
            <View key={face} style={styles.half}>
              <StatsBlock {...groups[face]} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  grid: { paddingHorizontal: space(3) },
  row: { flexDirection: 'row', gap: space(5), paddingVertical: space(3) },
  ruled: { borderTopWidth: 1, borderTopColor: theme['border-basic-color-3'] },
  half: { flex: 1 },
}));
