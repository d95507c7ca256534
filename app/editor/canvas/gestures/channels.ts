import { useMemo } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { identityTransform } from '../../model/geometry';
import type { Anchor } from '../guides/anchors';
import { atRest, type LiveTransform } from './liveTransform';

/** All pinches beside the layers, steps of the wheel and arrow keys so far, added up. Only its changes mean something. */
interface PanelTransform {
  x: number;
  y: number;
  scale: number;
  rotation: number;
  dragging: boolean;
}

/** What the gestures and the drawing of one canvas tell each other on the UI thread. */
export interface CanvasChannels {
  /** Every line that a layer can snap to. */
  sharedAnchors: SharedValue<Anchor[]>;
  /** The lines that it last snapped to, until they have faded. */
  activeAnchors: SharedValue<Anchor[]>;
  panelTransform: SharedValue<PanelTransform>;
  /** The layer that is in hand, or was last. */
  activeTransform: SharedValue<LiveTransform>;
}

export const noLayer = atRest('-1', { x: 0, y: 0, width: 0, height: 0 }, identityTransform(), 0);

export function useCanvasChannels(): CanvasChannels {
  const sharedAnchors = useSharedValue<Anchor[]>([]);
  const activeAnchors = useSharedValue<Anchor[]>([]);
  const panelTransform = useSharedValue<PanelTransform>({
    x: 0,
    y: 0,
    scale: 1,
    rotation: 0,
    dragging: false,
  });
  const activeTransform = useSharedValue(noLayer);
  return useMemo(
    () => ({ sharedAnchors, activeAnchors, panelTransform, activeTransform }),
    [sharedAnchors, activeAnchors, panelTransform, activeTransform],
  );
}
