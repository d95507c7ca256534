import { BackHandler, Platform } from 'react-native';

import type { Unsubscribe } from '../Listeners';

/** Android's back button or gesture, and the browser's Back. While somebody listens, the navigator does not hear of it. */
export function takeBackButton(listener: () => void): Unsubscribe {
  if (Platform.OS !== 'android') return () => {};
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}

/**
 * Names who gets a press that nobody took; `goBack` answers false when there is no screen to go back to.
 * On phones the navigator listens by itself.
 */
export function passBackButtonTo(_goBack: () => boolean): Unsubscribe {
  return () => {};
}
