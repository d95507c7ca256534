/*
 * Provides the sliding bench and the state behind it. `useBenchSlide` is called by the parent,
 * which passes the result to `Bench`, so that other parts of the pitch can follow the same offset.
 * A tap or a vertical drag on the tab starts a slide, which animates `openness` between 0 (closed)
 * and 1 (open). The offset and the arrow's rotation follow from that value, while the React state
 * `hidden` changes at the end.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { Position } from '../../cards/slots/Position';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { cardInSlot, STARTERS } from '../../game/tables';
import { Icon, Text } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import { layers } from './layers';
import type { PitchLayout } from './pitchLayout';

const TAB_HEIGHT = 55;
/**
 * The clamp stops the spring at its target. Without it the bench would bounce past its open or
 * closed position.
 */
const spring = { stiffness: 500, damping: 40, mass: 1, overshootClamping: true };

/** `hidden` changes only when a slide has ended, so a second tap during the slide doesn't reverse it. */
export function useBenchSlide(benchHeight: number) {
  // This must agree with the initial `openness` of 0, or the first slide would go to where the
  // bench already is.
  const [hidden, setHidden] = useState(true);
  const openness = useSharedValue(0);
  // The distance in points by which the bench is pushed down: with a height of 200 and an openness
  // of 0.25 it is 150.
  const offset = useDerivedValue(() => (1 - openness.get()) * benchHeight);
  // The spring's callback runs on the UI thread, so the state setter has to be scheduled back to
  // React's thread. An interrupted spring reports `finished` as false and leaves `hidden` as it
  // was, and the slide that replaced it then sets the state.
  const slide = () =>
    openness.set(
      withSpring(hidden ? 1 : 0, spring, (finished) => finished && scheduleOnRN(setHidden, !hidden)),
    );
  return { hidden, openness, offset, slide };
}

interface BenchProps extends ReturnType<typeof useBenchSlide> {
  layout: PitchLayout;
  cards: readonly SquadCard[];
  onAdd?: (slot: number) => void;
}

/** The bench's four slots and the tab that slides it. Its cards are rendered with the starters. */
export function Bench({ layout, cards, onAdd, hidden, openness, offset, slide }: BenchProps) {
  const styles = useStyles();
  const background = useTheme()['background-basic-color-4'];
  const { width, cardWidth, cardHeight, benchHeight, placements } = layout;
  // The tab ends a third of a card short of the middle: a width of 360 and cards of 60 give 160.
  const tabWidth = width / 2 - cardWidth / 3;
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${openness.get() * 180}deg` }] }));
  // A drag counts after 10 points up or down. Its direction doesn't matter, because `slide` looks
  // only at `hidden`. The callbacks must run on the JS thread, where `slide` reads React state.
  const fling = usePanGesture({ runOnJS: true, activeOffsetY: [-10, 10], onDeactivate: slide });

  // Two views, because a single column would cover the pitch beside the tab.
  return (
    <>
      <Animated.View style={[styles.part, { width: tabWidth, bottom: benchHeight }, sliding]}>
        <GestureDetector gesture={fling}>
          <Pressable role="button" aria-expanded={!hidden} onPress={slide} style={styles.tab}>
            <Svg aria-hidden width={tabWidth} height={TAB_HEIGHT + 1} style={styles.shape}>
              <Path d={`M0 0H${tabWidth - TAB_HEIGHT}L${tabWidth} ${TAB_HEIGHT}v1H0z`} fill={background} />
            </Svg>
            <Text category="s2">SUBS</Text>
            <Animated.View style={turning}>
              <Icon name="arrowhead-up-outline" width={20} height={20} />
            </Animated.View>
          </Pressable>
        </GestureDetector>
      </Animated.View>
      <Animated.View
        aria-hidden={hidden}
        style={[styles.part, styles.strip, { height: benchHeight }, sliding]}
      >
        {placements.slice(STARTERS).map(({ left }, cell) => {
          // The placements are indexed by slot and the starters come first, so cell 0 is slot
          // `STARTERS` and is labelled "+ SUB 1". The slots accept presses only once the opening
          // slide has ended.
          const slot = STARTERS + cell;
          return (
            <View key={slot} testID={`slot-${slot}`} style={[styles.cell, { left }]}>
              <Position
                cardWidth={cardWidth}
                cardHeight={cardHeight}
                label={`+ SUB ${cell + 1}`}
                covered={!!cardInSlot(cards, slot)}
                onPress={onAdd && (() => onAdd(slot))}
                disabled={hidden}
              />
            </View>
          );
        })}
      </Animated.View>
    </>
  );
}

/**
 * The tab's slanted edge takes away its full height in width at the top and nothing at the bottom.
 * Half of that as right padding centres the label in the visible shape.
 */
const useStyles = makeStyles((theme) => ({
  part: { position: 'absolute', left: 0, zIndex: layers.bench },
  tab: {
    height: TAB_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingRight: TAB_HEIGHT / 2,
  },
  shape: { position: 'absolute', left: 0, top: 0 },
  strip: {
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    backgroundColor: theme['background-basic-color-4'],
  },
  cell: { position: 'absolute' },
}));
