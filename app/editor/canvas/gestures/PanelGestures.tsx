/*
 * Collects input that belongs to the panel and not to one layer: pinches, the wheel, arrow keys
 * and taps beside the layers. Pinches, wheel and keys all end up in `panelTransform` as running
 * totals with a `dragging` flag, and the selected layer picks up the changes from there. The
 * context gives the children the panel's gesture, its size and the `taken` count, by which the
 * panel knows whether a finger already belongs to something inside it.
 */
import { type ComponentRef, type ReactNode, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { Size } from '../../../core/geometry';
import { useLatest } from '../../../core/useLatest';
import { watchArrows } from '../../../platform/desktop/watchArrows';
import { watchWheel } from '../../../platform/desktop/watchWheel';
import { leftToRight } from '../../../platform/views/styles';
import type { CanvasSharedValues } from './sharedValues';
import { distance, type FingerHandlers, PanelFingersContext, useFingers } from './useFingers';

interface PanelGesturesProps {
  sharedValues: CanvasSharedValues;
  /** The name of the selected layer, for screen readers. */
  selected: string | undefined;
  /** A tap beside the layers. */
  onTap(): void;
  children: ReactNode;
}

/** Wraps the layers. Pinches that no layer handles, the wheel and the arrow keys change the selected layer. */
export function PanelGestures({
  sharedValues: { panelTransform },
  selected,
  onTap,
  children,
}: PanelGesturesProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const taken = useSharedValue(0);
  const size = useSharedValue<Size | undefined>(undefined);
  // The distance between the two fingers at the last event, or 0 with fewer than two.
  const span = useSharedValue(0);
  const pinchable = useSharedValue(false);
  const tapped = useLatest(onTap);

  const pinch = useMemo(
    () => ({
      onStep: (factor: number, turn: number) => {
        'worklet';
        const { scale, rotation, ...place } = panelTransform.get();
        // Steps multiply the scale and add to the rotation: two steps of 1.1 turn a scale of 1
        // into 1.21.
        panelTransform.set({ ...place, scale: scale * factor, rotation: rotation + turn, dragging: true });
      },
      onEnd: () => {
        'worklet';
        // The end is reported in several places, also when nothing was changed. The check avoids
        // waking the readers for nothing.
        if (panelTransform.get().dragging) panelTransform.set({ ...panelTransform.get(), dragging: false });
      },
    }),
    [panelTransform],
  );

  const isSelected = selected !== undefined;
  useEffect(() => {
    // Comes before the early return, so that losing the selection also switches pinches off.
    pinchable.set(isSelected);
    if (!isSelected) return;
    const slide = (dx: number, dy: number) => {
      const { x, y, ...rest } = panelTransform.get();
      panelTransform.set({ ...rest, x: x + dx, y: y + dy, dragging: true });
    };
    const watches = [
      watchWheel(view.current!, pinch),
      watchArrows(view.current!, { onStep: slide, onEnd: pinch.onEnd }),
    ];
    return () => watches.forEach((stop) => stop());
  }, [isSelected, panelTransform, pinchable, pinch]);

  const handlers = useMemo<FingerHandlers>(
    () => ({
      onGrip: ([first, second]) => {
        'worklet';
        // Measured anew whenever the fingers change, or the first move with a new finger would
        // make the scale jump.
        span.set(first && second ? distance(first, second) : 0);
        if (!second) pinch.onEnd();
      },
      onMove: ([first, second]) => {
        'worklet';
        // With two fingers taken, the pinch isn't the panel's. One on a layer and one beside it
        // still counts here.
        if (!first || !second || !pinchable.get() || taken.get() > 1) return false;
        const spread = distance(first, second);
        // From 100 to 110 points apart is a factor of 1.1. A distance of 0 is skipped: it would
        // divide by zero, or set the scale to 0, which no later factor could undo. The turn is 0,
        // so these pinches don't rotate.
        if (spread > 0 && span.get() > 0) pinch.onStep(spread / span.get(), 0);
        span.set(spread);
        return true;
      },
      onEnd: (isTap) => {
        'worklet';
        pinch.onEnd();
        if (isTap && taken.get() === 0) scheduleOnRN(tapped);
        // Must follow the tap check, which needs the count of the gesture that is ending.
        taken.set(0);
      },
    }),
    [pinch, pinchable, span, taken, tapped],
  );
  const gesture = useFingers(handlers, undefined, !isSelected);
  // Memoized so that the context's readers don't render again with each render of the panel.
  const panel = useMemo(() => ({ gesture, taken, size }), [gesture, taken, size]);

  return (
    <GestureDetector gesture={gesture}>
      <View
        ref={view}
        collapsable={false}
        role={isSelected ? 'application' : undefined}
        aria-label={selected}
        // A click on a layer focuses this view, which then receives the arrow keys.
        tabIndex={-1}
        style={[leftToRight, styles.fill]}
        onLayout={({ nativeEvent: { layout } }) => size.set({ width: layout.width, height: layout.height })}
      >
        <PanelFingersContext value={panel}>{children}</PanelFingersContext>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });
