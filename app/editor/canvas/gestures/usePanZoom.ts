import { type ComponentRef, useEffect, useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { watchWheel } from '../../../platform/desktop/watchWheel';
import type { Point } from '../../model/geometry';
import { distance, type FingerHandlers, useFingers } from './useFingers';

/** The total change since the fingers were put down, or since the wheel began to turn. */
export interface PanZoom {
  dx: number;
  dy: number;
  scale: number;
}

/** The functions are worklets. Keep this object stable between renders. */
export interface PanZoomHandlers {
  /** If true, a gesture stays a pan or a pinch, as it began. Otherwise it can be both at once. */
  exclusive?: boolean;
  onChange(change: PanZoom): void;
  /** Called only after a change, with the last one. */
  onEnd(change: PanZoom): void;
}

const SLOP = 4;

function middle([first, second = first]: Point[]): Point {
  'worklet';
  return { x: (first!.x + second!.x) / 2, y: (first!.y + second!.y) / 2 };
}

function spread([first, second]: Point[]): number {
  'worklet';
  return first && second ? distance(first, second) : 0;
}

/**
 * Pan and zoom with fingers, or with the mouse and its wheel:
 * `<GestureDetector gesture={gesture}><View ref={ref} collapsable={false} /></GestureDetector>`.
 */
export function usePanZoom(handlers: PanZoomHandlers) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const fingers = useSharedValue<Point[]>([]);
  const running = useSharedValue<{ change: PanZoom; pinch: boolean } | undefined>(undefined);

  const { touch, wheel } = useMemo(() => {
    const { exclusive, onChange, onEnd } = handlers;

    const step = (by: PanZoom, isPinch: boolean) => {
      'worklet';
      const { change: sum, pinch } = running.get() ?? { change: { dx: 0, dy: 0, scale: 1 }, pinch: isPinch };
      const pans = !exclusive || !pinch;
      const zooms = !exclusive || pinch;
      const change = {
        dx: pans ? sum.dx + by.dx : 0,
        dy: pans ? sum.dy + by.dy : 0,
        scale: zooms ? sum.scale * by.scale : 1,
      };
      running.set({ change, pinch });
      onChange(change);
    };

    const end = () => {
      'worklet';
      const last = running.get();
      running.set(undefined);
      if (last) onEnd(last.change);
    };

    const byTouch: FingerHandlers = {
      slop: SLOP,
      onGrip: (down) => {
        'worklet';
        fingers.set(down);
        // If the first finger has slipped, end its pan, so that the second one can start a pinch.
        if (exclusive) end();
      },
      onMove: (now) => {
        'worklet';
        const before = fingers.get();
        const [from, to] = [middle(before), middle(now)];
        const scale = spread(before) > 0 && spread(now) > 0 ? spread(now) / spread(before) : 1;
        fingers.set(now);
        step({ dx: to.x - from.x, dy: to.y - from.y, scale }, now.length > 1);
        return true;
      },
      onEnd: end,
    };
    return {
      touch: byTouch,
      wheel: { onStep: (scale: number) => step({ dx: 0, dy: 0, scale }, true), onEnd: end },
    };
  }, [handlers, fingers, running]);

  useEffect(() => watchWheel(ref.current!, wheel), [wheel]);

  return { ref, gesture: useFingers(touch) };
}
