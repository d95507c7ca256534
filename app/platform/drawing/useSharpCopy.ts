import type { CanvasRef } from '@shopify/react-native-skia';
import type { RefObject } from 'react';

import type { CapturedView, CapturePart } from '../media/captureParts';

/** A phone's canvas has as many pixels as its captures, and is copied as it stands. */
export const useSharpCopy = (
  _box: CapturedView,
  _canvas: RefObject<CanvasRef | null>,
): CapturePart['sharpCopy'] => undefined;
