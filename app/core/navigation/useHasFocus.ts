import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Unlike the navigator's own hook, this one also works outside a navigator, as in the gallery. */
export function useHasFocus(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (redraw: () => void) => {
      const ends = [navigation?.addListener('focus', redraw), navigation?.addListener('blur', redraw)];
      return () => ends.forEach((end) => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
