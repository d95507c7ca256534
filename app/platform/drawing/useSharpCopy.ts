import type { CanvasRef } from '@shopify/react-native-skia';
import type { RefObject } from 'react';

import type { CapturedView, CapturePart } from '../media/captureParts';

/**
 * For captures that need more pixels than the canvas shows. On phones both have the same density, so there is
 * nothing to do.
 */
export const useSharpCopy = (
  _box: CapturedView,
  _canvas: RefObject<CanvasRef | null>,
): CapturePart['sharpCopy'] => undefined;
