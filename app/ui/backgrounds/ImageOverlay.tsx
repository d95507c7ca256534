import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Picture, type PictureProps } from '../../platform/pictures/Picture';

export interface ImageOverlayProps extends Omit<PictureProps, 'style' | 'fit'> {
  resizeMode?: PictureProps['fit'];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A darkened photo behind its children. */
export function ImageOverlay({ style, children, resizeMode, ...picture }: ImageOverlayProps) {
  return (
    <View style={style}>
      <Picture {...picture} fit={resizeMode} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ veil: { backgroundColor: 'rgba(0, 0, 0, 0.25)' } });
