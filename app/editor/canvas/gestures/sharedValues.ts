import { useState } from 'react';
import { makeMutable, type SharedValue } from 'react-native-reanimated';

import { identityTransform, type Transform } from '../../model/geometry';
import type { Anchor } from '../guides/anchors';
import { atRest, type LiveTransform } from './liveTransform';

/** What the gestures and the drawing of one canvas tell each other on the UI thread. */
export interface CanvasSharedValues {
  /** Every line that a layer can snap to. */
  sharedAnchors: SharedValue<Anchor[]>;
  /** The lines that it last snapped to, until they have faded. */
  activeAnchors: SharedValue<Anchor[]>;
  /** All pinches beside the layers, steps of the wheel and arrow keys so far, added up. Only its changes mean something. */
  panelTransform: SharedValue<Transform>;
  /** The layer that is in hand, or was last. */
  activeTransform: SharedValue<LiveTransform>;
}

export const noLayer = atRest('-1', { x: 0, y: 0, width: 0, height: 0 }, identityTransform(), 0);

export function useCanvasChannels(): CanvasSharedValues {
  const [channels] = useState(() => ({
    sharedAnchors: makeMutable<Anchor[]>([]),
    activeAnchors: makeMutable<Anchor[]>([]),
    panelTransform: makeMutable(identityTransform()),
    activeTransform: makeMutable(noLayer),
  }));
  return channels;
}
