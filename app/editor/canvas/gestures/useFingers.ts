import { createContext, useMemo } from 'react';
import {
  GestureStateManager,
  type GestureTouchEvent,
  type ManualGesture,
  useManualGesture,
} from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import type { Size } from '../../../core/geometry';
import { letListScroll } from '../../../platform/scrolling/letListScroll';
import type { Point } from '../../model/geometry';

/** In points: a finger that moves less still taps. */
const TAP_SLOP = 10;
/** In ms. */
const MAX_TAP_MS = 500;

/** Worklets. The points are those of the window, so they don't move with the view. */
export interface FingerHandlers {
  /** How far a single finger moves before `onMove` hears of it. */
  slop?: number;
  /** A finger came or went, and these are down now. */
  onGrip?(fingers: Point[]): void;
  /** Answers whether it uses the move: then buttons and scroll views under the fingers lose them. */
  onMove?(fingers: Point[]): boolean;
  onEnd?(tapped: boolean): void;
}

/** How the panel and what lies on it share the fingers: both hear all of them. */
export interface PanelFingers {
  gesture: ManualGesture;
  /** The most fingers that one layer or handle has taken since the first came down. */
  taken: SharedValue<number>;
  /** The panel's, once it is laid out. */
  size: SharedValue<Size | undefined>;
}

export const PanelFingersContext = createContext<PanelFingers | undefined>(undefined);

interface Touch {
  began: number;
  mayTap: boolean;
  active: boolean;
  /** Where a single finger rests, until it has left the slop. */
  resting?: Point;
  last: Point[];
}

type Pointers = GestureTouchEvent['allTouches'];

function pointsOf(pointers: Pointers): Point[] {
  'worklet';
  return [...pointers]
    .sort((a, b) => a.id - b.id)
    .map(({ absoluteX, absoluteY }) => ({ x: absoluteX, y: absoluteY }));
}

export function distance(a: Point, b: Point): number {
  'worklet';
  return Math.hypot(a.x - b.x, a.y - b.y);
}

/**
 * The plain fingers on a view. The ready-made pan and pinch swallow their first 15 and 45 points, which a layer
 * would lag behind, and their taps would cancel the buttons inside it. With `scrolls`, a browser scrolls what lies
 * around the view.
 */
export function useFingers(
  handlers: FingerHandlers,
  { gesture: simultaneousWith, taken }: Partial<PanelFingers> = {},
  scrolls = false,
): ManualGesture {
  const touch = useSharedValue<Touch | undefined>(undefined);

  const config = useMemo(() => {
    const { slop = TAP_SLOP, onGrip, onMove, onEnd } = handlers;

    const grip = (fingers: Point[]) => {
      'worklet';
      const before = touch.get();
      touch.set({
        began: Date.now(),
        mayTap: !before && fingers.length === 1,
        active: before?.active ?? false,
        resting: fingers.length === 1 ? fingers[0] : undefined,
        last: fingers,
      });
      taken?.set(Math.max(taken.get(), 1));
      onGrip?.(fingers);
    };

    const move = (fingers: Point[], handlerTag: number) => {
      'worklet';
      const now = touch.get();
      if (!now || fingers.length !== now.last.length) return;
      if (fingers.every((finger, index) => distance(finger, now.last[index]!) === 0)) return;
      if (now.resting && distance(fingers[0]!, now.resting) < slop) return;
      const used = onMove?.(fingers) ?? false;
      touch.set({ began: now.began, mayTap: false, active: now.active || used, last: fingers });
      if (used && !now.active) GestureStateManager.activate(handlerTag);
    };

    const end = (lifted: boolean) => {
      'worklet';
      const now = touch.get();
      if (!now) return;
      touch.set(undefined);
      onEnd?.(lifted && now.mayTap && Date.now() - now.began < MAX_TAP_MS);
    };

    return {
      simultaneousWith,
      onTouchesDown: ({ allTouches }: GestureTouchEvent) => {
        'worklet';
        grip(pointsOf(allTouches));
      },
      onTouchesMove: ({ allTouches, handlerTag }: GestureTouchEvent) => {
        'worklet';
        move(pointsOf(allTouches), handlerTag);
      },
      onTouchesUp: ({ allTouches, changedTouches, handlerTag }: GestureTouchEvent) => {
        'worklet';
        const staying = allTouches.filter(({ id }) => changedTouches.every((lifted) => lifted.id !== id));
        // The browser's half doesn't report the move with which a finger leaves the view.
        move(pointsOf([...staying, ...changedTouches]), handlerTag);
        if (staying.length > 0) return grip(pointsOf(staying));
        const active = touch.get()?.active;
        end(true);
        if (active) GestureStateManager.deactivate(handlerTag);
        else GestureStateManager.fail(handlerTag);
      },
      onFinalize: () => {
        'worklet';
        end(false);
      },
    };
  }, [handlers, simultaneousWith, taken, touch]);

  return useManualGesture(useMemo(() => (scrolls ? letListScroll(config) : config), [config, scrolls]));
}
