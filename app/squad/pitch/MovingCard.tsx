import { type ReactNode, useCallback, useLayoutEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';

import { useLatest } from '../../core/useLatest';
import { dropClicksAfterDrags } from '../../platform/taps/taps';
import { MIN_DRAG } from '../../platform/taps/tapLimits';
import { movingStyle } from '../../platform/views/styles';
import { layers } from './layers';
import type { SlotPlacement } from './pitchLayout';

interface MovingCardProps extends SlotPlacement {
  label: string;
  onBench: boolean;
  /** How far the bench has slid down. Its cards ride along. */
  benchOffset: SharedValue<number>;
  /** Not under the bench, nor with it under the pitch. */
  inSight: boolean;
  /** Without it the card takes no touches, but still makes way for another. */
  draggable: boolean;
  /** Answers whether the card gets another place; if not, it glides back. */
  onDrop(corner: SlotPlacement): boolean;
  /** It has reached a new place, or was caught on its way there. */
  onLanded(): void;
  onPress(): void;
  children: ReactNode;
}

/** A glide, or a drag: then `from` is where the finger holds the card, and the glide has not begun. */
interface Way {
  from: SlotPlacement;
  to: SlotPlacement & { onBench: boolean };
}

const spring = { stiffness: 900, damping: 52, mass: 1, overshootClamping: true };

function pointOn({ from, to }: Way, progress: number, benchOffset: number): SlotPlacement {
  'worklet';
  const top = to.top + (to.onBench ? benchOffset : 0);
  return { left: from.left + (to.left - from.left) * progress, top: from.top + (top - from.top) * progress };
}

/** A card that follows the finger and glides to every new place it is given, from wherever it is. */
export function MovingCard(props: MovingCardProps) {
  const { left, top, onBench, benchOffset, draggable, label, children } = props;
  const way = useSharedValue<Way>({ from: { left, top }, to: { left, top, onBench } });
  const progress = useSharedValue(1);
  const held = useSharedValue(false);
  /** Where the finger came down, then the card's corner as seen from the finger. */
  const grip = useSharedValue({ x: 0, y: 0 });
  const landed = useLatest(props.onLanded);

  const glideTo = useCallback(
    (to: Way['to'], onEnd?: () => void) => {
      'worklet';
      way.set({ from: pointOn(way.get(), progress.get(), benchOffset.get()), to });
      progress.set(0);
      progress.set(
        withSpring(1, spring, (finished) => {
          if (finished) held.set(false);
          if (onEnd) scheduleOnRN(onEnd);
        }),
      );
    },
    [way, progress, held, benchOffset],
  );

  useLayoutEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      const { to } = way.get();
      if (to.left !== left || to.top !== top) glideTo({ left, top, onBench }, landed);
    });
  }, [left, top, onBench, way, glideTo, landed]);

  const dropped = useLatest((corner: SlotPlacement, canceled: boolean) => {
    if (canceled || !props.onDrop(corner)) scheduleOnUI(glideTo, { left, top, onBench });
  });

  const pan = usePanGesture({
    enabled: draggable,
    minDistance: MIN_DRAG,
    maxPointers: 1,
    activeCursor: 'grabbing',
    // Measured from the first touch: the pan's own translation leaves out the way it took to start.
    onBegin: (event) => {
      grip.set({ x: event.absoluteX, y: event.absoluteY });
    },
    onActivate: () => {
      const from = pointOn(way.get(), progress.get(), benchOffset.get());
      grip.set({ x: from.left - grip.get().x, y: from.top - grip.get().y });
      way.set({ from, to: way.get().to });
      progress.set(0);
      held.set(true);
    },
    onUpdate: (event) => {
      const from = { left: event.absoluteX + grip.get().x, top: event.absoluteY + grip.get().y };
      way.set({ from, to: way.get().to });
      // A new place may be given while the card is held.
      progress.set(0);
    },
    onDeactivate: (event) => {
      scheduleOnRN(dropped, way.get().from, event.canceled);
    },
  });

  const motion = useAnimatedStyle(() => {
    const corner = pointOn(way.get(), progress.get(), benchOffset.get());
    return { transform: [{ translateX: corner.left }, { translateY: corner.top }] };
  });
  const layer = useAnimatedStyle(() => {
    if (held.get()) return { zIndex: layers.held };
    if (progress.get() < 1) return { zIndex: layers.gliding };
    return { zIndex: way.get().to.onBench ? layers.substitutes : layers.starters };
  });

  // The detector is a view of its own on phones: around the card, it would cut the card's layer off from its siblings.
  return (
    <Animated.View
      ref={dropClicksAfterDrags}
      aria-hidden={!props.inSight}
      style={[styles.card, movingStyle, motion, layer]}
    >
      <GestureDetector gesture={pan}>
        <Pressable role="button" aria-label={label} disabled={!draggable} onPress={props.onPress}>
          {children}
        </Pressable>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ card: { position: 'absolute', left: 0, top: 0 } });
