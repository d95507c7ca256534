import { Keyboard, Platform } from 'react-native';

import type { Unsubscribe } from '../Listeners';
import { leadsByKeys } from '../views/focus';

/**
 * The on-screen keyboard. A browser sends no events for it; `dismiss` there leaves the focused field, unless its user
 * has a keyboard of his own and would be nowhere then.
 */
export interface KeyboardService {
  dismiss(): void;
  /** For leaving a screen: Android's keyboard goes first, or the next one comes up behind it. */
  beforeLeaving(leave: () => void): void;
  onShow(listener: () => void): Unsubscribe;
  onHide(listener: () => void): Unsubscribe;
}

// Only iOS tells beforehand.
const early = Platform.OS === 'ios';

/** A keyboard that goes without a word must not hold the user back for longer. */
const GONE_MS = 400;

export const keyboard: KeyboardService = {
  dismiss() {
    if (!leadsByKeys()) Keyboard.dismiss();
  },
  beforeLeaving(leave) {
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
  onShow(listener) {
    const subscription = Keyboard.addListener(early ? 'keyboardWillShow' : 'keyboardDidShow', () =>
      listener(),
    );
    return () => subscription.remove();
  },
  onHide(listener) {
    const subscription = Keyboard.addListener(early ? 'keyboardWillHide' : 'keyboardDidHide', () =>
      listener(),
    );
    return () => subscription.remove();
  },
};
