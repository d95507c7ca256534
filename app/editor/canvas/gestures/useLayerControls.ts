import { useEffect, useMemo, useState } from 'react';
import type { DerivedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';

import { useLatest } from '../../../core/useLatest';
import type { Transform } from '../../model/geometry';
import { anchorsFromDraggable, type PlacedLayer } from '../guides/anchors';
import { atRest, type LiveTransform, resizedFrame, transformOf } from './liveTransform';
import type { CanvasSharedValues } from './sharedValues';
import { useLiveLayer } from './useLiveTransform';

export interface LayerReports {
  /** A move, pinch, turn or stretch has ended. */
  onStop(trans: Transform): void;
  /** A bar was pulled. A store that needs time answers a promise; the pulled size shows until then. */
  onResized?(place: Pick<PlacedLayer, 'frame' | 'trans'>): unknown;
}

/** How fingers, handles and the wheel change one layer. The functions are worklets. */
export interface LayerControls {
  shown: DerivedValue<LiveTransform>;
  /** Unlike `shown`, it knows of a change at once. */
  current(): LiveTransform;
  change(change: Partial<LiveTransform>): void;
  showCentreLines(): void;
  /** Tells the store, if anything was changed. */
  release(): void;
}

export function useLayerControls(
  { activeTransform, activeAnchors }: CanvasSharedValues,
  { id, frame, trans }: PlacedLayer,
  reports: LayerReports,
): LayerControls {
  const shown = useLiveLayer(activeTransform, id, frame, trans);
  const [reportedStep, setReportedStep] = useState<number>();

  const report = useLatest(async (ended: LiveTransform) => {
    const trans = transformOf(ended);
    try {
      if (ended.right === 0 && ended.top === 0) reports.onStop(trans);
      else await reports.onResized?.({ frame: resizedFrame(ended), trans });
    } finally {
      setReportedStep(ended.step);
    }
  });

  // The record has the last word, also when the store left it as it was.
  const showRecord = useLatest((step: number) => {
    const record = atRest(id, frame, trans, step + 1);
    scheduleOnUI(() => {
      'worklet';
      if (activeTransform.get().step === step) activeTransform.set(record);
    });
  });
  useEffect(() => {
    if (reportedStep !== undefined) showRecord(reportedStep);
  }, [reportedStep, showRecord]);

  // A layer that goes while it is held would keep every other from moving.
  useEffect(
    () => () =>
      scheduleOnUI(() => {
        'worklet';
        const live = activeTransform.get();
        if (live.id === id && live.dragging) activeTransform.set({ ...live, id: '-1', dragging: false });
      }),
    [activeTransform, id],
  );

  return useMemo(() => {
    const current = () => {
      'worklet';
      const live = activeTransform.get();
      return live.id === id && live.dragging ? live : shown.get();
    };
    return {
      shown,
      current,
      change: (change) => {
        'worklet';
        const live = activeTransform.get();
        if (live.dragging && live.id !== id) return;
        activeTransform.set({ ...current(), ...change, dragging: true, step: live.step + 1 });
      },
      showCentreLines: () => {
        'worklet';
        const live = current();
        activeAnchors.set(
          anchorsFromDraggable(id, live.frame, live).filter((line) => line.id.includes('-center-')),
        );
      },
      release: () => {
        'worklet';
        const live = activeTransform.get();
        if (live.id !== id || !live.dragging) return;
        const ended = { ...live, dragging: false, step: live.step + 1 };
        activeTransform.set(ended);
        scheduleOnRN(report, ended);
      },
    };
  }, [activeTransform, activeAnchors, id, shown, report]);
}
