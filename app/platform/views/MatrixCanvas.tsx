import { Canvas, ColorMatrix, Image, useImage } from '@shopify/react-native-skia';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { imageCache } from '../files/imageCache';
import type { ColorMatrixPictureProps } from './ColorMatrixPicture';
import { pictureName } from './pictureName';

/** The engine has no cache of its own and would download the photo at every visit. */
function useCachedFile(name: string | number | undefined) {
  const [cached, setCached] = useState<{ of: string; file: string }>();
  const url = typeof name === 'string' && name.startsWith('http') ? name : undefined;
  useEffect(() => {
    if (url === undefined) return;
    let wanted = true;
    void imageCache
      .pathFor(url)
      .catch(() => url)
      .then((file) => wanted && setCached({ of: url, file }));
    return () => {
      wanted = false;
    };
  }, [url]);
  if (url === undefined) return name;
  return cached?.of === url ? cached.file : undefined;
}

/** Phones only: the browser's half of `ColorMatrixPicture` needs no drawing engine. */
export function MatrixCanvas({ source, fit = 'cover', matrix }: Omit<ColorMatrixPictureProps, 'style'>) {
  const image = useImage(useCachedFile(pictureName(source)));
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
