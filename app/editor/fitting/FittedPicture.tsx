import { FilterMode, Group, Image, MipmapMode, type Transforms3d } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';
import type { DerivedValue } from 'react-native-reanimated';

import type { Size } from '../../core/geometry';
import { useLoadedImage } from '../../platform/drawing/loadImage';

export type PictureTransform = Transforms3d | DerivedValue<Transforms3d>;

interface FittedPictureProps {
  path: string;
  frame: Size;
  transform: PictureTransform;
  /** Filters. */
  children?: ReactNode;
}

// A camera's photo is many times the frame's size, and would come out grainy.
const smooth = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

export function FittedPicture({ path, frame, transform, children }: FittedPictureProps) {
  const image = useLoadedImage({ uri: path });
  return (
    <Group transform={transform}>
      <Image image={image} x={0} y={0} {...frame} fit="contain" sampling={smooth}>
        {children}
      </Image>
    </Group>
  );
}
