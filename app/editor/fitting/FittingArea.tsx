import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { type Fitting, useFittingGesture } from './useFitting';

interface FittingAreaProps {
  fitting: Fitting;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Takes the fingers on the whole card: two of them hardly fit into a face's frame. */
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
