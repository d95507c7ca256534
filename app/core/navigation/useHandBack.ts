import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { keyboard } from '../../platform/keyboard/keyboard';
import { dropSecondTap } from '../../platform/taps/taps';

/**
 * Returns a function with which a picker hands over its choice and goes back. It works only once, or a double
 * tap would also close the screen that opened the picker.
 */
export function useHandBack() {
  const navigation = useNavigation();
  const done = useRef(false);
  return useCallback(
    (handOver: () => void) => {
      if (done.current) return;
      done.current = true;
      keyboard.beforeLeaving(() => {
        // The user may have opened another screen while the keyboard closed.
        done.current = navigation.isFocused();
        if (!done.current) return;
        dropSecondTap();
        handOver();
        navigation.goBack();
      });
    },
    [navigation],
  );
}
