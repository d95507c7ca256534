import { fitRects, ImageShader, Rect, type SkImage, type SkRect } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import { smoothSampling } from './loadImage';

interface SmoothImageProps {
  /** Null while it loads. */
  image: SkImage | null;
  rect: SkRect;
  /** "contain" when absent: the whole picture, in the middle. */
  fit?: 'contain' | 'fill';
  /** Filters. */
  children?: ReactNode;
}

/** For a picture that may be shown much smaller than it is. Skia's own `Image` passes over mipmaps, and gets grainy. */
export function SmoothImage({ image, rect, fit = 'contain', children }: SmoothImageProps) {
  if (!image) return null;
  const { dst } = fitRects(fit, { x: 0, y: 0, width: image.width(), height: image.height() }, rect);
  return (
    <Rect rect={dst}>
      <ImageShader image={image} rect={dst} fit="fill" tx="clamp" ty="clamp" sampling={smoothSampling} />
      {children}
    </Rect>
  );
}
