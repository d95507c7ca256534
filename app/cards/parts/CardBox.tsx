import type { ReactNode } from 'react';

import { leftToRight } from '../../platform/views/leftToRight';
import type { PictureProps } from '../../platform/pictures/Picture';
import { CachedImageBackground } from './CachedImageBackground';

interface Props {
  art: PictureProps['source'];
  width: number;
  height: number;
  children: ReactNode;
}

/** The card art with a design's elements over it. */
export function CardBox({ art, width, height, children }: Props) {
  return (
    // The art is never mirrored, so in a right-to-left app the elements must not be either.
    <CachedImageBackground source={art} resizeMode="contain" style={{ width, height, ...leftToRight }}>
      {children}
    </CachedImageBackground>
  );
}
