import { Keyboard, Platform } from 'react-native';

import type { Unsubscribe } from '../Listeners';
import { leadsByKeys } from '../views/focus';

function on(shownOrHidden: 'Show' | 'Hide', listener: () => void): Unsubscribe {
  // Only iOS tells beforehand.
  const time = Platform.OS === 'ios' ? 'Will' : 'Did';
  const subscription = Keyboard.addListener(`keyboard${time}${shownOrHidden}`, () => listener());
  return () => subscription.remove();
}

/** A keyboard that goes without a word must not hold the user back for longer. */
const GONE_MS = 400;

/**
 * The on-screen keyboard. A browser sends no events for it; `dismiss` there leaves the focused field, unless its user
 * has a keyboard of his own and would be nowhere then.
 */
export const keyboard = {
  dismiss(): void {
    if (!leadsByKeys()) Keyboard.dismiss();
  },
  /** For leaving a screen: Android's keyboard goes first, or the next one comes up behind it. */
  beforeLeaving(leave: () => void): void {
    if (Platform.OS !== 'android' || !Keyboard.isVisible()) return leave();
    const go = () => {
      clearTimeout(latest);
      stopWaiting();
      leave();
    };
    const latest = setTimeout(go, GONE_MS);
    const stopWaiting = keyboard.onHide(go);
    Keyboard.dismiss();
  },
  onShow: (listener: () => void) => on('Show', listener),
  onHide: (listener: () => void) => on('Hide', listener),
};
