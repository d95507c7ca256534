import { ColorMatrix, Image } from '@shopify/react-native-skia';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DrawingCanvas } from '../drawing/DrawingCanvas';
import { useLoadedImage } from '../drawing/loadImage';
import type { ColorMatrixPictureProps } from './ColorMatrixPicture';

type Props = Omit<ColorMatrixPictureProps, 'style'>;

function Toned({ source, fit = 'cover', matrix, ...box }: Props & { width: number; height: number }) {
  return (
    <Image image={useLoadedImage(source)} fit={fit} x={0} y={0} {...box}>
      <ColorMatrix matrix={matrix} />
    </Image>
  );
}

/** Only for phones. In the browser, `ColorMatrixPicture` doesn't need Skia. */
export function MatrixCanvas(props: Props) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <DrawingCanvas style={StyleSheet.absoluteFill}>
        <Toned {...props} {...size} />
      </DrawingCanvas>
    </View>
  );
}
