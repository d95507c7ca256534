import { BackHandler, Platform } from 'react-native';

import type { Unsubscribe } from '../Listeners';

/**
 * Handles Android's back button or gesture, and the browser's Back. While there is a listener, the navigator
 * gets no event.
 */
export function takeBackButton(listener: () => void): Unsubscribe {
  if (Platform.OS !== 'android') return () => {};
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}

/**
 * Sets the fallback for a press that no `takeBackButton` listener handles. `goBack` returns false if there is
 * no screen to go back to. On phones the navigator does this by itself.
 */
export function passBackButtonTo(_goBack: () => boolean): Unsubscribe {
  return () => {};
}
