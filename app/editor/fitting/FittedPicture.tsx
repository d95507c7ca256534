/*
 * Loads a picture file and draws it into a rectangle the size of `frame`, under a transform that
 * the caller supplies in the same units.
 */
import { Group, type Transforms3d } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';
import type { DerivedValue } from 'react-native-reanimated';

import type { Size } from '../../core/geometry';
import { useLoadedImage } from '../../platform/drawing/loadImage';
import { SmoothImage } from '../../platform/drawing/SmoothImage';

/**
 * Either a fixed transform or a derived value, which can move the picture without a React render.
 */
export type PictureTransform = Transforms3d | DerivedValue<Transforms3d>;

interface FittedPictureProps {
  path: string;
  frame: Size;
  transform: PictureTransform;
  /** Skia filters for the picture. */
  children?: ReactNode;
}

export function FittedPicture({ path, frame, transform, children }: FittedPictureProps) {
  const image = useLoadedImage({ uri: path });
  return (
    <Group transform={transform}>
      <SmoothImage image={image} rect={{ x: 0, y: 0, ...frame }}>
        {children}
      </SmoothImage>
    </Group>
  );
}
