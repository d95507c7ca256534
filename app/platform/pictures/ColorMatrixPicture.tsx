import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { PictureProps } from './Picture';

export interface ColorMatrixPictureProps extends Pick<PictureProps, 'source' | 'fit' | 'style'> {
  /** Four rows (red, green, blue, alpha) of five numbers: four factors, and an offset from 0 to 1. */
  matrix: number[];
}

// Loaded on first use, so that Skia doesn't start with the app.
const MatrixCanvas = lazy(async () => ({ default: (await import('./MatrixCanvas')).MatrixCanvas }));

export function ColorMatrixPicture({ style, ...picture }: ColorMatrixPictureProps) {
  return (
    <View style={style}>
      <Suspense>
        <MatrixCanvas {...picture} />
      </Suspense>
    </View>
  );
}
