import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ColorMatrixPictureProps } from './ColorMatrixPicture';
import { Picture } from './Picture';

export function ColorMatrixPicture({ source, fit, matrix, style }: ColorMatrixPictureProps) {
  const id = useId();
  return (
    <View style={style}>
      <svg aria-hidden width={0} height={0}>
        <filter id={id} colorInterpolationFilters="sRGB">
          <feColorMatrix values={matrix.join(' ')} />
        </filter>
      </svg>
      <div style={{ position: 'absolute', inset: 0, filter: `url(#${id})` }}>
        <Picture source={source} fit={fit} style={StyleSheet.absoluteFill} />
      </div>
    </View>
  );
}
