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

/** In points. If the finger moves less, the touch is still a tap. */
const TAP_SLOP = 10;
/** In ms. */
const MAX_TAP_MS = 500;

/** The functions are worklets. Points are relative to the window, so moving the view doesn't change them. */
export interface FingerHandlers {
  /** How far a single finger must move before `onMove` is called. */
  slop?: number;
  /** Called when a finger is put down or lifted, with all fingers that are down now. */
  onGrip?(fingers: Point[]): void;
  /** Returns true if it uses the move. Buttons and scroll views under the fingers are then cancelled. */
  onMove?(fingers: Point[]): boolean;
  onEnd?(tapped: boolean): void;
}

/** Lets the panel, and the layers and handles on it, receive the same fingers. */
export interface PanelFingers {
  gesture: ManualGesture;
  /** The highest number of fingers on one layer or handle since the first one was put down. */
  taken: SharedValue<number>;
  /** The panel's size, once it is laid out. */
  size: SharedValue<Size | undefined>;
}

export const PanelFingersContext = createContext<PanelFingers | undefined>(undefined);

interface Touch {
  began: number;
  mayTap: boolean;
  active: boolean;
  /** Where a single finger was put down, until it has moved further than `slop`. */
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
 * A gesture that reports the fingers on a view. The library's pan and pinch gestures ignore the first 15 and
 * 45 points, so a layer would lag behind, and its tap gesture would cancel the buttons inside the view. With
 * `scrolls`, the user can scroll the page with a finger on this view in a browser.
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
        // In the browser, the move with which a finger leaves the view isn't reported.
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
