import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { makeStyles } from '../../core/theme/ThemeContext';
import { onKeys } from '../../platform/keyboard/onKeys';
import { letListScroll } from '../../platform/scrolling/letListScroll';
import { AnimatedPlaceholderImage } from './AnimatedPlaceholderImage';

const DOT_SIZE = 5;
const settling = { duration: 1000, easing: Easing.out(Easing.exp) };
/** A flick counts as the distance that it would cover in this many seconds. */
const FLICK_SECONDS = 0.2;
/** A drag goes to the next slide from this fraction of the width on. */
const MIN_DRAG_FRACTION = 0.25;

// Otherwise, in the browser, the same drag would also turn the pages around the feed.
const keepDrag = { onStartShouldSetResponder: () => true, onResponderTerminationRequest: () => false };

interface Props {
  label: string;
  slides: readonly string[];
  aspectRatio: number;
  /** Replaces the tap for keyboards and screen readers. */
  onOpen?: () => void;
}

/** The pictures of a post, side by side. Only the visible one and its neighbours are rendered. */
export function ImageCarousel({ label, slides, aspectRatio, onOpen }: Props) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  /** The position in slides, with a fraction while it moves. */
  const progress = useSharedValue(0);
  const target = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const last = slides.length - 1;

  function settleAt(slide: number) {
    'worklet';
    target.set(slide);
    progress.set(withTiming(slide, settling));
  }

  const turn = (step: 1 | -1) => () => {
    const next = clamp(current + step, 0, last);
    settleAt(next);
    setCurrent(next);
  };

  const actions: Record<string, (() => void) | undefined> = {
    activate: onOpen,
    increment: turn(1),
    decrement: turn(-1),
  };

  const swipe = usePanGesture(
    letListScroll({
      maxPointers: 1,
      activeOffsetX: [-10, 10],
      failOffsetY: [-16, 16],
      onActivate() {
        'worklet';
        dragStart.set(progress.get());
      },
      onUpdate({ translationX }) {
        'worklet';
        progress.set(clamp(dragStart.get() - translationX / width, 0, last));
      },
      onDeactivate({ translationX, velocityX }) {
        'worklet';
        // Counted from the last target, so that a swipe during the animation goes one slide further.
        const distance = -(translationX + velocityX * FLICK_SECONDS) / width;
        const next = clamp(
          target.get() + (Math.abs(distance) > MIN_DRAG_FRACTION ? Math.sign(distance) : 0),
          0,
          last,
        );
        settleAt(next);
        scheduleOnRN(setCurrent, next);
      },
    }),
  );
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: -progress.get() * width }] }));

  return (
    <GestureDetector gesture={swipe}>
      <View
        {...keepDrag}
        accessible
        role="slider"
        aria-label={label}
        tabIndex={0}
        aria-valuemin={1}
        aria-valuemax={slides.length}
        aria-valuenow={current + 1}
        aria-valuetext={`${current + 1}/${slides.length}`}
        accessibilityActions={Object.keys(actions).map((name) => ({ name }))}
        onAccessibilityAction={({ nativeEvent }) => actions[nativeEvent.actionName]?.()}
        {...onKeys({
          Enter: onOpen,
          ' ': onOpen,
          ArrowLeft: actions.decrement,
          ArrowRight: actions.increment,
        })}
        style={styles.frame}
      >
        <Animated.View style={[styles.slides, { aspectRatio }, sliding]}>
          {slides.map(
            (uri, index) =>
              Math.abs(index - current) <= 1 && (
                <AnimatedPlaceholderImage
                  key={index}
                  uri={uri}
                  fit="contain"
                  style={[styles.slide, { left: index * width, width }]}
                />
              ),
          )}
        </Animated.View>
        <View style={styles.dots}>
          {slides.map((_, index) => (
            <PaginationItem key={index} index={index} progress={progress} />
          ))}
        </View>
      </View>
    </GestureDetector>
  );
}

/** A page dot. Its fill slides out on one side while that of the next dot slides in. */
function PaginationItem({ index, progress }: { index: number; progress: SharedValue<number> }) {
  const styles = useStyles();
  const shifted = useAnimatedStyle(() => ({
    transform: [{ translateX: clamp(progress.get() - index, -1, 1) * DOT_SIZE }],
  }));
  return (
    <View style={styles.dot}>
      <Animated.View style={[styles.fill, shifted]} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  frame: { overflow: 'hidden', outlineOffset: -2 },
  // Below the frame's focus ring.
  slides: { zIndex: -1 },
  slide: { position: 'absolute', top: 0, bottom: 0 },
  dots: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: DOT_SIZE,
    paddingHorizontal: DOT_SIZE,
    paddingVertical: DOT_SIZE / 2,
    borderRadius: DOT_SIZE,
    backgroundColor: 'rgba(128, 128, 128, 0.3)',
  },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: theme['text-control-color'],
  },
  fill: { flex: 1, borderRadius: DOT_SIZE / 2, backgroundColor: theme['color-primary-active'] },
}));
