import { useState } from 'react';
import { makeMutable, type SharedValue } from 'react-native-reanimated';

import { identityTransform, type Transform } from '../../model/geometry';
import type { Anchor } from '../guides/anchors';
import { atRest, type LiveTransform } from './liveTransform';

/** Reanimated's shared values of one panel. They connect its gestures and its drawings on the UI thread. */
export interface CanvasSharedValues {
  /** Every line that a layer can snap to. */
  sharedAnchors: SharedValue<Anchor[]>;
  /** The lines that a layer last snapped to, until they have faded out. */
  activeAnchors: SharedValue<Anchor[]>;
  /** The sum of all pinches beside the layers, wheel steps and arrow keys. Only its changes are used. */
  panelTransform: SharedValue<Transform>;
  /** The layer that a gesture is changing, or has changed last. */
  activeTransform: SharedValue<LiveTransform>;
}

export const noLayer = atRest('-1', { x: 0, y: 0, width: 0, height: 0 }, identityTransform(), 0);

export function useCanvasSharedValues(): CanvasSharedValues {
  const [sharedValues] = useState(() => ({
    sharedAnchors: makeMutable<Anchor[]>([]),
    activeAnchors: makeMutable<Anchor[]>([]),
    panelTransform: makeMutable(identityTransform()),
    activeTransform: makeMutable(noLayer),
  }));
  return sharedValues;
}
