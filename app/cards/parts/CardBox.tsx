import type { ReactNode } from 'react';

import { leftToRight } from '../../platform/views/styles';
import type { PictureProps } from '../../platform/pictures/Picture';
import { cardColors } from '../cardColors';
import type { CardVersion } from '../cardRecords';
import { CachedImageBackground } from './CachedImageBackground';

interface Props {
  version: CardVersion;
  art: PictureProps['source'];
  width: number;
  height: number;
  children: ReactNode;
}

/** The card art with a design's elements over it. */
export function CardBox({ version, art, width, height, children }: Props) {
  return (
    // The art is never mirrored, so in a right-to-left app the elements must not be either.
    <CachedImageBackground
      source={art}
      ground={cardColors(version).bar}
      style={{ width, height, ...leftToRight }}
    >
      {children}
    </CachedImageBackground>
  );
}
