import type { GestureResponderEvent, ViewProps } from 'react-native';

import { findDoubleTaps, SecondTaps } from './doubleTaps';

const taps = new SecondTaps();
const repeats = findDoubleTaps();

/**
 * Called by an action that puts another button under the finger: it removes its row, opens or closes a screen,
 * a menu or a dialog. The rest of a double tap would press that button. Other taps, however quick, stay free.
 */
export const dropSecondTap = (): void => taps.watch();

let dropped = false;

/** Whether the last tap is such a rest. A gesture has to ask, since it hears of the finger all the same. */
export const isTapDropped = (): boolean => dropped;

/** For the view around the whole app: it takes such a tap for itself. */
export const rootTouches: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
    const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
    dropped = taps.drops(repeats({ x, y, time }));
    return dropped;
  },
};

/**
 * For a view beside small targets that is none itself. A phone's browser would take a finger on it for one of them; so the
 * tap goes to whatever holds the view.
 */
export const ownTarget: ViewProps = {};

/** The `ref` of a view whose content moves with a drag. On phones a drag already cancels the press under it. */
export const dropClicksAfterDrags = (_view: object | null, _wanted = true): void => {};
