import { Canvas, ColorMatrix, Image } from '@shopify/react-native-skia';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedImage } from '../drawing/loadImage';
import type { ColorMatrixPictureProps } from './ColorMatrixPicture';

/** Phones only: the browser's half of `ColorMatrixPicture` needs no drawing engine. */
export function MatrixCanvas({ source, fit = 'cover', matrix }: Omit<ColorMatrixPictureProps, 'style'>) {
  const image = useLoadedImage(source);
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <Canvas style={StyleSheet.absoluteFill}>
        <Image image={image} fit={fit} x={0} y={0} width={size.width} height={size.height}>
          <ColorMatrix matrix={matrix} />
        </Image>
      </Canvas>
    </View>
  );
}
