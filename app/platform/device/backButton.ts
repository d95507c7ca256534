import { BackHandler, Platform } from 'react-native';
import type { Unsubscribe } from '../Listeners';

/** Android's back button or gesture. While somebody listens, the navigator does not hear of it. */
export function takeBackButton(listener: () => void): Unsubscribe {
  if (Platform.OS !== 'android') return () => {};
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}
