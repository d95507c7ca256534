import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { keyboard } from '../../platform/keyboard/keyboard';
import { dropSecondTap } from '../../platform/taps/taps';

/** How a picker ends: it hands over its choice and goes back. Once, or a double tap would close the opener too. */
export function useHandBack() {
  const navigation = useNavigation();
  const done = useRef(false);
  return useCallback(
    (handOver: () => void) => {
      if (done.current) return;
      done.current = true;
      keyboard.beforeLeaving(() => {
        // While the keyboard closed, the user may have gone on to another screen.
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
