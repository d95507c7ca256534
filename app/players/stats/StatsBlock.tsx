/*
 * Draws one stat group as a list, with the face stat as a taller first row and its detailed stats
 * below. StatsBlock walks the parallel arrays of a StatGroup by index and hands each position to
 * StatLine, which asks statsColor for the colours of the value's square.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../ui';
import type { StatGroup } from './statGroups';
import { statsColor } from './statsColor';

interface LineProps {
  label: string;
  value: number;
  /**
   * Undefined without a comparison, because the group's array is then empty.
   */
  difference: number | undefined;
  isFace: boolean;
}

/**
 * The default of 0 makes a row without a comparison look like an unchanged one. A difference of 5
 * shows "+5", while -2 shows no number and sets the row's opacity to 0.3.
 */
function StatLine({ label, value, difference = 0, isFace }: LineProps) {
  const { fill, ink } = statsColor(value);
  return (
    <View role="listitem" style={[styles.line, isFace && styles.faceLine, difference < 0 && styles.worse]}>
      <Text category={isFace ? 's1' : 'p2'} numberOfLines={2} style={styles.label}>
        {label}
      </Text>
      {difference >= 1 && (
        <Text category="label" status="success" style={styles.gain}>
          +{difference}
        </Text>
      )}
      <View style={[styles.square, isFace && styles.faceSquare, { backgroundColor: fill }]}>
        <Text category={isFace ? 's1' : 's2'} style={{ color: ink }}>
          {value}
        </Text>
      </View>
    </View>
  );
}

/** A face stat and its detailed stats. An increase is shown as a number, a decrease dims the row. */
export function StatsBlock({ labels, values, difference }: StatGroup) {
  return (
    <View role="list" aria-label={labels[0]}>
      {labels.map((label, index) => (
        <StatLine
          // "Dribbling" names both a group and one of its stats.
          key={index}
          label={label}
          value={values[index] ?? 0}
          difference={difference[index]}
          isFace={index === 0}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 5 },
  faceLine: { height: 36 },
  worse: { opacity: 0.3 },
  label: { flex: 1 },
  gain: { fontSize: 15 },
  square: { width: 30, height: 28, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  faceSquare: { height: 30 },
});
