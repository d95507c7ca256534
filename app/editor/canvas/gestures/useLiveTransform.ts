import type { Transforms3d } from '@shopify/react-native-skia';
import { useLayoutEffect, useMemo } from 'react';
import {
  type DerivedValue,
  type SharedValue,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';

import type { Rect, Transform } from '../../model/geometry';
import { atRest, type LiveTransform, resizedFrame } from './liveTransform';

/**
 * Where a layer is shown: under the finger while it is held, after that where it was let go, and where its record
 * says from the moment that changes. The value stays the same object while another layer moves, so nothing
 * derived from it runs. It needs no context, and works inside a drawing canvas.
 */
export function useLiveLayer(
  activeTransform: SharedValue<LiveTransform>,
  id: string,
  frame: Rect,
  trans: Transform,
): DerivedValue<LiveTransform> {
  const stored = useMemo(() => atRest(id, frame, trans, Infinity), [id, frame, trans]);
  const record = useSharedValue(stored);

  useLayoutEffect(() => {
    record.modify(() => {
      'worklet';
      return { ...stored, step: activeTransform.get().step };
    });
  }, [record, stored, activeTransform]);

  return useDerivedValue(() => {
    const live = activeTransform.get();
    const rest = record.get();
    return live.id === rest.id && (live.dragging || live.step > rest.step) ? live : rest;
  });
}

/** The `transform` of the group that draws a layer in its frame. The origin is in it: give the group none. */
export function useGroupTransform(layer: DerivedValue<LiveTransform>): DerivedValue<Transforms3d> {
  return useDerivedValue<Transforms3d>(() => {
    const live = layer.get();
    const { x, y, width, height } = resizedFrame(live);
    const centre = { x: x + width / 2, y: y + height / 2 };
    return [
      { translateX: centre.x + live.x },
      { translateY: centre.y + live.y },
      { rotate: live.rotation },
      { scaleX: live.scale * live.scaleX },
      { scaleY: live.scale * live.scaleY },
      { translateX: -centre.x },
      { translateY: -centre.y },
    ];
  });
}
