import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Picture, type PictureProps } from '../../platform/pictures/Picture';
import { useSizedSource } from '../largePictures';

interface Props {
  source: PictureProps['source'];
  style?: StyleProp<ViewStyle>;
  resizeMode?: PictureProps['fit'];
  children?: ReactNode;
}

export function CachedImageBackground({ source, style, resizeMode, children }: Props) {
  return (
    <View style={style}>
      <Picture source={useSizedSource(source)} fit={resizeMode} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}
