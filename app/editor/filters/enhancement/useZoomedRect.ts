import { useEffect, useMemo } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { calculateViewSize, type Size } from '../../../core/geometry';
import { type PanZoomHandlers, usePanZoom } from '../../canvas/gestures/usePanZoom';
import { centerRect, safeRect } from '../../model/geometry';

/** The rectangle of a picture that the user can zoom and move in a view. It starts fitted into the view. */
export function useZoomedRect({ width, height }: Size, ratio: number) {
  const fitted = useMemo(
    () => centerRect({ width, height }, calculateViewSize(width, height, ratio)),
    [width, height, ratio],
  );
  const imageRect = useSharedValue(fitted);
  const savedImageRect = useSharedValue(fitted);
  /** The finger moves the divider, not the picture. A pinch ends this. */
  const dividerHeld = useSharedValue(false);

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
        if (scale !== 1) dividerHeld.set(false);
        if (dividerHeld.get()) return;
        imageRect.set(safeRect(savedImageRect.get(), dx, dy, scale, bounds).rect);
      },
      onEnd: () => {
        'worklet';
        const { rect, safe } = safeRect(imageRect.get(), 0, 0, 1, bounds);
        savedImageRect.set(safe ? rect : fitted);
        if (!safe) imageRect.set(withTiming({ ...fitted }, { duration: 300 }));
      },
    };
  }, [width, height, fitted, imageRect, savedImageRect, dividerHeld]);

  return { imageRect, dividerHeld, ...usePanZoom(handlers) };
}

export type Zoom = ReturnType<typeof useZoomedRect>;
