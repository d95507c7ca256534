import { useEffect, useMemo } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { calculateViewSize, type Size } from '../../../core/geometry';
import { type PanZoomHandlers, usePanZoom } from '../../canvas/gestures/usePanZoom';
import { centerRect, safeRect } from '../../model/geometry';

/** Where a picture of this ratio lies in a view in which it can be zoomed and moved. It starts fitted. */
export function useZoomedRect({ width, height }: Size, ratio: number) {
  const fitted = useMemo(
    () => centerRect({ width, height }, calculateViewSize(width, height, ratio)),
    [width, height, ratio],
  );
  const imageRect = useSharedValue(fitted);
  const savedImageRect = useSharedValue(fitted);

  useEffect(() => {
    imageRect.set(fitted);
    savedImageRect.set(fitted);
  }, [fitted, imageRect, savedImageRect]);

  const handlers = useMemo<PanZoomHandlers>(() => {
    const bounds = { x: 0, y: 0, width, height };
    return {
      exclusive: true,
      onChange: ({ dx, dy, scale }) => {
        'worklet';
        imageRect.set(safeRect(savedImageRect.get(), dx, dy, scale, bounds).rect);
      },
      onEnd: ({ dx, dy, scale }) => {
        'worklet';
        const { rect, safe } = safeRect(savedImageRect.get(), dx, dy, scale, bounds);
        savedImageRect.set(safe ? rect : fitted);
        if (!safe) imageRect.set(withTiming({ ...fitted }, { duration: 300 }));
      },
    };
  }, [width, height, fitted, imageRect, savedImageRect]);

  return { imageRect, ...usePanZoom(handlers) };
}
