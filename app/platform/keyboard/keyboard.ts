import { Keyboard, Platform } from 'react-native';

import type { Unsubscribe } from '../Listeners';
import { leadsByKeys } from '../views/focus';

/**
 * The on-screen keyboard. A browser sends no events for it; `dismiss` there leaves the focused field, unless its user
 * has a keyboard of his own and would be nowhere then.
 */
export interface KeyboardService {
  dismiss(): void;
  /** For leaving a screen: Android lays the next one out for the keyboard unless that has gone first. */
  beforeLeaving(leave: () => void): void;
  onShow(listener: (height: number) => void): Unsubscribe;
  onHide(listener: () => void): Unsubscribe;
}

// Only iOS tells beforehand.
const early = Platform.OS === 'ios';

export const keyboard: KeyboardService = {
  dismiss() {
    if (!leadsByKeys()) Keyboard.dismiss();
  },
  beforeLeaving(leave) {
    if (Platform.OS !== 'android' || !Keyboard.isVisible()) return leave();
    const stopWaiting = keyboard.onHide(() => {
      stopWaiting();
      leave();
    });
    Keyboard.dismiss();
  },
  onShow(listener) {
    const subscription = Keyboard.addListener(early ? 'keyboardWillShow' : 'keyboardDidShow', (event) =>
      listener(event.endCoordinates.height),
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
