import { use, useMemo } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { transformRect } from '../../model/geometry';
import { snapMove, snapRotation } from '../guides/snapping';
import { type Grip, gripAt, moveGrip } from './grip';
import type { CanvasSharedValues } from './sharedValues';
import { type FingerHandlers, PanelFingersContext, useFingers } from './useFingers';
import type { LayerControls } from './useLayerControls';

/** The gesture of a layer itself: it is moved, pinched and turned, with snapping, or tapped. */
export function useLayerFingers(
  channels: CanvasSharedValues,
  hand: LayerControls,
  movable: boolean,
  onTap: () => void,
) {
  const { sharedAnchors, activeAnchors, panelTransform } = channels;
  const panel = use(PanelFingersContext)!;
  const { taken } = panel;
  const grip = useSharedValue<Grip | undefined>(undefined);

  const handlers = useMemo<FingerHandlers>(() => {
    const slide = ({ x, y, velocity }: Grip) => {
      'worklet';
      const layer = { ...hand.current(), x, y };
      const { offset, lines } = snapMove(
        layer.id,
        transformRect(layer.frame, layer),
        velocity,
        sharedAnchors.get(),
      );
      hand.change({ x: x - offset.x, y: y - offset.y });
      if (lines.length > 0) activeAnchors.set(lines);
    };

    const twist = ({ scale, rotation, spin }: Grip) => {
      'worklet';
      const quarterTurn = snapRotation(rotation, spin);
      hand.change({ scale, rotation: quarterTurn ?? rotation });
      if (quarterTurn !== undefined) hand.showCentreLines();
    };

    return {
      onGrip: (fingers) => {
        'worklet';
        if (movable) taken.set(Math.max(taken.get(), fingers.length));
        grip.set(gripAt(hand.current(), fingers, Date.now()));
      },
      onMove: (fingers) => {
        'worklet';
        const before = grip.get();
        if (!movable || !before) return false;
        if (panelTransform.get().dragging) {
          // This finger is half of the panel's pinch.
          grip.set(gripAt(hand.current(), fingers, Date.now()));
          return true;
        }
        const moved = moveGrip(before, fingers, Date.now());
        grip.set(moved);
        if (fingers.length === 1) slide(moved);
        else twist(moved);
        return true;
      },
      onEnd: (tapped) => {
        'worklet';
        hand.release();
        if (tapped) scheduleOnRN(onTap);
      },
    };
  }, [hand, movable, onTap, grip, taken, sharedAnchors, activeAnchors, panelTransform]);

  return useFingers(handlers, panel);
}
