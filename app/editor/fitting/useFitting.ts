import { useEffect, useMemo } from 'react';
import { useSharedValue } from 'react-native-reanimated';

import { type PanZoomHandlers, usePanZoom } from '../canvas/gestures/usePanZoom';
import { FITTED, moved, type Placement } from './placement';

/** The placement of a picture that the user fits into a frame. It is reset when an argument changes. */
export function useFitting(subject: string, start: Placement = FITTED) {
  const placement = useSharedValue(start);
  /** The placement at the start of the current gesture. */
  const grabbedAt = useSharedValue<Placement | undefined>(undefined);
  const frameWidth = useSharedValue(1);

  useEffect(() => {
    placement.set(start);
    grabbedAt.set(undefined);
  }, [subject, start, placement, grabbedAt]);

  return useMemo(() => ({ placement, grabbedAt, frameWidth }), [placement, grabbedAt, frameWidth]);
}

export type Fitting = ReturnType<typeof useFitting>;

export function useFittingGesture({ placement, grabbedAt, frameWidth }: Fitting) {
  const handlers = useMemo<PanZoomHandlers>(
    () => ({
      onChange: (change) => {
        'worklet';
        const start = grabbedAt.get() ?? placement.get();
        grabbedAt.set(start);
        placement.set(moved(start, change, frameWidth.get()));
      },
      onEnd: () => {
        'worklet';
        grabbedAt.set(undefined);
      },
    }),
    [placement, grabbedAt, frameWidth],
  );
  return usePanZoom(handlers);
}
