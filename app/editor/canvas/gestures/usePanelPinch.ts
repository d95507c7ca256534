import { useEffect } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';

import { snapRotation } from '../guides/snapping';
import { scaled } from './liveTransform';
import type { CanvasSharedValues } from './sharedValues';
import type { LayerControls } from './useLayerControls';

/** Makes a layer follow the panel's pinch, the wheel and the arrow keys. */
export function usePanelPinch(
  { panelTransform }: CanvasSharedValues,
  hand: LayerControls,
  movable: boolean,
): void {
  const turn = useSharedValue({ from: 0, by: 0 });

  useAnimatedReaction(
    () => panelTransform.get(),
    (now, before) => {
      if (!before || now === before || !movable) return;
      const layer = hand.current();
      if (!before.dragging) turn.set({ from: layer.rotation, by: 0 });
      if (now.x !== before.x || now.y !== before.y)
        hand.change({ x: layer.x + now.x - before.x, y: layer.y + now.y - before.y });
      if (now.scale !== before.scale) hand.change({ scale: scaled(layer.scale, now.scale / before.scale) });
      if (now.rotation !== before.rotation) {
        const { from } = turn.get();
        const by = turn.get().by + now.rotation - before.rotation;
        turn.set({ from, by });
        // Only a quarter turn ahead catches: single notches could never leave the one behind.
        const near = snapRotation(from + by, 0);
        const caught = near !== undefined && (near - from) * by > 0;
        hand.change({ rotation: caught ? near : from + by });
        if (caught) hand.showCentreLines();
      }
      if (!now.dragging) hand.release();
    },
  );

  // Deselected in the middle of a pinch, the layer would never hear of its end.
  useEffect(() => () => scheduleOnUI(hand.release), [hand]);
}
