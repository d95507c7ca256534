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
 * The current transform of a layer. It follows the fingers during a gesture, then stays as it was at the end,
 * and follows the record as soon as that changes. While another layer moves, the value stays the same object,
 * so derived values don't run again. It uses no React context, so it also works inside a Skia canvas.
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

/**
 * The `transform` of the Skia group that draws a layer. It includes the origin, so the group must not set
 * one.
 */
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
