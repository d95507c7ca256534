import { fitRects, ImageShader, Rect, type SkImage, type SkRect } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import { smoothSampling } from './loadImage';

interface SmoothImageProps {
  /** Null while the image loads. */
  image: SkImage | null;
  rect: SkRect;
  /** The default is "contain": the whole picture, centred. */
  fit?: 'contain' | 'fill';
  /** Filters. */
  children?: ReactNode;
}

/** For images shown much smaller than they are. Skia's own `Image` ignores mipmaps and looks grainy then. */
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
