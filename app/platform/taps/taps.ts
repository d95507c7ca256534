import type { GestureResponderEvent, ViewProps } from 'react-native';

import { findDoubleTaps, SecondTaps } from './doubleTaps';

const taps = new SecondTaps();
const repeats = findDoubleTaps();

/**
 * Ignores the second half of a double tap. Call it in each action that puts another button under the finger:
 * one that removes its row, or opens or closes a screen, a menu or a dialog. Other quick taps still count.
 */
export const dropSecondTap = (): void => taps.watch();

let dropped = false;

/** Whether the last tap was ignored. Gestures must check this, because they get the touches anyway. */
export const isTapDropped = (): boolean => dropped;

/** The properties of the view around the whole app. It catches the ignored taps. */
export const rootTouches: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
    const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
    dropped = taps.drops(repeats({ x, y, time }));
    return dropped;
  },
};

/**
 * For a view that can't be pressed and lies beside small buttons. Browsers on phones would send a tap on it
 * to the nearest button. With these properties the tap goes to the view's parent.
 */
export const ownTarget: ViewProps = {};

/**
 * The `ref` of a view whose content moves with a drag, so that the end of the drag is no click. Only for the
 * browser: on phones a drag cancels the press.
 */
export const dropClicksAfterDrags = (_view: object | null, _wanted = true): void => {};
