import { useEffect } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';

import { snapRotation } from '../guides/snapping';
import { scaled } from './liveTransform';
import type { CanvasSharedValues } from './sharedValues';
import type { LayerControls } from './useLayerControls';

/** Applies pinches on the panel, the mouse wheel and the arrow keys to a layer. */
export function usePanelPinch(
  { panelTransform }: CanvasSharedValues,
  controls: LayerControls,
  movable: boolean,
): void {
  const turn = useSharedValue({ from: 0, by: 0 });

  useAnimatedReaction(
    () => panelTransform.get(),
    (now, before) => {
      if (!before || now === before || !movable) return;
      const layer = controls.current();
      if (!before.dragging) turn.set({ from: layer.rotation, by: 0 });
      if (now.x !== before.x || now.y !== before.y)
        controls.change({ x: layer.x + now.x - before.x, y: layer.y + now.y - before.y });
      if (now.scale !== before.scale)
        controls.change({ scale: scaled(layer.scale, now.scale / before.scale) });
      if (now.rotation !== before.rotation) {
        const { from } = turn.get();
        const by = turn.get().by + now.rotation - before.rotation;
        turn.set({ from, by });
        // Snap only to a quarter turn ahead. Otherwise single wheel steps could never leave the previous one.
        const near = snapRotation(from + by, 0);
        const caught = near !== undefined && (near - from) * by > 0;
        controls.change({ rotation: caught ? near : from + by });
        if (caught) controls.showCentreLines();
      }
      if (!now.dragging) controls.release();
    },
  );

  // A layer that is deselected during a pinch doesn't get its end, so the gesture must end here.
  useEffect(() => () => scheduleOnUI(controls.release), [controls]);
}
