/*
 * Draws the countdown of a round as a shrinking ring with the seconds in its middle. Ring, number
 * and colour all derive from `round.remaining`, so the component keeps no time of its own and
 * redraws when the round ticks.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { interpolateColor } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { useTheme } from '../../core/theme/ThemeContext';
import { Text } from '../../ui';
import type { QuizRound } from './QuizRound';

interface Props {
  round: QuizRound;
  size: number;
  strokeWidth: number;
}

/** The circle reaches each colour when this many seconds are left. */
const RED_AT = 3;
const AMBER_AT = 7;
/**
 * 30 s gives 20 and 20 s gives 10, but 15 s would give 5, below amber, so 9 is used. The stops
 * must rise for interpolateColor.
 */
const greenUntil = (timeout: number) => Math.max(timeout - 10, AMBER_AT + 2);

export const CountdownCircle = observer(function CountdownCircle({ round, size, strokeWidth }: Props) {
  const theme = useTheme();
  const seconds = round.remaining / 1000;
  const color = interpolateColor(
    seconds,
    [RED_AT, AMBER_AT, greenUntil(round.timeout)],
    [theme['color-danger-default'], theme['color-warning-default'], theme['color-success-default']],
  );
  // A stroke is painted half on each side of its path, so the radius is smaller by half the stroke
  // to keep the ring inside the box.
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' };
  // The circumference, used as the length of a single dash. With 24 of 30 s left the dash is
  // shifted by 0.2 of it, so 80% of the ring remains.
  const length = 2 * Math.PI * ring.r;

  return (
    <View role="timer" style={[styles.box, { width: size, height: size }]}>
      <View style={styles.fromTheTop}>
        {/* With a width and a height, phones would cut both to whole points, and the ring with them. */}
        <Svg style={{ width: size, aspectRatio: 1 }}>
          <Circle {...ring} stroke={theme['background-basic-color-4']} />
          {seconds > 0 && (
            <Circle
              {...ring}
              stroke={color}
              strokeLinecap="round"
              strokeDasharray={[length, length]}
              strokeDashoffset={length * (1 - seconds / round.timeout)}
            />
          )}
        </Svg>
      </View>
      <Text category="h6" style={[styles.seconds, { color }]}>
        {Math.ceil(seconds)}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  fromTheTop: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  seconds: { fontSize: 20 },
});
