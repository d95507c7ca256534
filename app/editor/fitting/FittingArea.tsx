import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { type Fitting, useFittingGesture } from './useFitting';

interface FittingAreaProps {
  fitting: Fitting;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Takes gestures on the whole card, since two fingers hardly fit into a face's frame. */
export function FittingArea({ fitting, style, children }: FittingAreaProps) {
  const { ref, gesture } = useFittingGesture(fitting);
  return (
    <View style={style}>
      {children}
      <GestureDetector gesture={gesture}>
        <View ref={ref} collapsable={false} style={StyleSheet.absoluteFill} />
      </GestureDetector>
    </View>
  );
}
