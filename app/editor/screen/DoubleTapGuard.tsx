import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { doubleTapMs } from '../../core/timers';

/**
 * Takes no touches just after its screen came back to the front. The Done of the screen above lay in the same place,
 * and a double tap on it would go on to apply all layers for good.
 */
export function DoubleTapGuard({ children }: PropsWithChildren) {
  const focused = useIsFocused();
  const [deaf, setDeaf] = useState(false);
  if (!focused && !deaf) setDeaf(true);

  useEffect(() => {
    const timer = focused ? setTimeout(() => setDeaf(false), doubleTapMs) : undefined;
    return () => clearTimeout(timer);
  }, [focused]);

  return <View style={deaf && styles.deaf}>{children}</View>;
}

const styles = StyleSheet.create({ deaf: { pointerEvents: 'none' } });
