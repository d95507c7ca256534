import { use, useMemo } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { transformRect } from '../../model/geometry';
import { snapMove, snapRotation } from '../guides/snapping';
import { type Grip, gripAt, moveGrip } from './grip';
import type { CanvasSharedValues } from './sharedValues';
import { type FingerHandlers, PanelFingersContext, useFingers } from './useFingers';
import type { LayerControls } from './useLayerControls';

/** The gestures on a layer: moving, pinching and rotating, all with snapping, and taps. */
export function useLayerFingers(
  sharedValues: CanvasSharedValues,
  controls: LayerControls,
  movable: boolean,
  onTap: () => void,
) {
  const { sharedAnchors, activeAnchors, panelTransform } = sharedValues;
  const panel = use(PanelFingersContext)!;
  const { taken } = panel;
  const grip = useSharedValue<Grip | undefined>(undefined);

  const handlers = useMemo<FingerHandlers>(() => {
    const slide = ({ x, y, velocity }: Grip) => {
      'worklet';
      const layer = { ...controls.current(), x, y };
      const { offset, lines } = snapMove(
        layer.id,
        transformRect(layer.frame, layer),
        velocity,
        sharedAnchors.get(),
      );
      controls.change({ x: x - offset.x, y: y - offset.y });
      if (lines.length > 0) activeAnchors.set(lines);
    };

    const twist = ({ scale, rotation, spin }: Grip) => {
      'worklet';
      const quarterTurn = snapRotation(rotation, spin);
      controls.change({ scale, rotation: quarterTurn ?? rotation });
      if (quarterTurn !== undefined) controls.showCentreLines();
    };

    return {
      onGrip: (fingers) => {
        'worklet';
        if (movable) taken.set(Math.max(taken.get(), fingers.length));
        grip.set(gripAt(controls.current(), fingers, Date.now()));
      },
      onMove: (fingers) => {
        'worklet';
        const before = grip.get();
        if (!movable || !before) return false;
        if (panelTransform.get().dragging) {
          // This finger is one of the two that pinch the panel.
          grip.set(gripAt(controls.current(), fingers, Date.now()));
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
        controls.release();
        if (tapped) scheduleOnRN(onTap);
      },
    };
  }, [controls, movable, onTap, grip, taken, sharedAnchors, activeAnchors, panelTransform]);

  return useFingers(handlers, panel);
}
