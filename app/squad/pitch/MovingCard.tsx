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
  /** How far the bench has slid down. Cards on the bench move with it. */
  benchOffset: SharedValue<number>;
  /** False for cards that the open bench covers, and for those on the closed bench. */
  inSight: boolean;
  /** If false, the card ignores touches, but still moves when another card takes its slot. */
  draggable: boolean;
  /** Returns whether the card gets a new slot. If not, it glides back. */
  onDrop(corner: SlotPlacement): boolean;
  /** Called when the card has reached a new slot, or was caught on the way there. */
  onLanded(): void;
  onPress(): void;
  children: ReactNode;
}

/** A glide or a drag. During a drag, `from` follows the finger and the glide's progress stays 0. */
interface Path {
  from: SlotPlacement;
  to: SlotPlacement & { onBench: boolean };
}

const spring = { stiffness: 900, damping: 52, mass: 1, overshootClamping: true };

function pointOn({ from, to }: Path, progress: number, benchOffset: number): SlotPlacement {
  'worklet';
  const top = to.top + (to.onBench ? benchOffset : 0);
  return { left: from.left + (to.left - from.left) * progress, top: from.top + (top - from.top) * progress };
}

/** A card that follows the finger, and glides from its current position to each new slot. */
export function MovingCard(props: MovingCardProps) {
  const { left, top, onBench, benchOffset, draggable, label, children } = props;
  const path = useSharedValue<Path>({ from: { left, top }, to: { left, top, onBench } });
  const progress = useSharedValue(1);
  const held = useSharedValue(false);
  /** The point where the finger touched down. During the drag: the card's corner, relative to the finger. */
  const grip = useSharedValue({ x: 0, y: 0 });
  const landed = useLatest(props.onLanded);

  const glideTo = useCallback(
    (to: Path['to'], onEnd?: () => void) => {
      'worklet';
      path.set({ from: pointOn(path.get(), progress.get(), benchOffset.get()), to });
      progress.set(0);
      progress.set(
        withSpring(1, spring, (finished) => {
          if (finished) held.set(false);
          if (onEnd) scheduleOnRN(onEnd);
        }),
      );
    },
    [path, progress, held, benchOffset],
  );

  useLayoutEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      const { to } = path.get();
      if (to.left !== left || to.top !== top) glideTo({ left, top, onBench }, landed);
    });
  }, [left, top, onBench, path, glideTo, landed]);

  const dropped = useLatest((corner: SlotPlacement, canceled: boolean) => {
    if (canceled || !props.onDrop(corner)) scheduleOnUI(glideTo, { left, top, onBench });
  });

  const pan = usePanGesture({
    enabled: draggable,
    minDistance: MIN_DRAG,
    maxPointers: 1,
    activeCursor: 'grabbing',
    // Measured from the first touch: the gesture's translation starts only when it activates.
    onBegin: (event) => {
      grip.set({ x: event.absoluteX, y: event.absoluteY });
    },
    onActivate: () => {
      const from = pointOn(path.get(), progress.get(), benchOffset.get());
      grip.set({ x: from.left - grip.get().x, y: from.top - grip.get().y });
      path.set({ from, to: path.get().to });
      progress.set(0);
      held.set(true);
    },
    onUpdate: (event) => {
      const from = { left: event.absoluteX + grip.get().x, top: event.absoluteY + grip.get().y };
      path.set({ from, to: path.get().to });
      // The card may get a new slot while it is held, which would start a glide.
      progress.set(0);
    },
    onDeactivate: (event) => {
      scheduleOnRN(dropped, path.get().from, event.canceled);
    },
  });

  const motion = useAnimatedStyle(() => {
    const corner = pointOn(path.get(), progress.get(), benchOffset.get());
    return { transform: [{ translateX: corner.left }, { translateY: corner.top }] };
  });
  const layer = useAnimatedStyle(() => {
    if (held.get()) return { zIndex: layers.held };
    if (progress.get() < 1) return { zIndex: layers.gliding };
    return { zIndex: path.get().to.onBench ? layers.substitutes : layers.starters };
  });

  // On phones, GestureDetector renders a view. Around the card, it would isolate the card's zIndex.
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
