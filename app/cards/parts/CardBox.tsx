import type { ReactNode } from 'react';

import { leftToRight } from '../../platform/views/styles';
import { cardColors } from '../cardColors';
import type { CardVersion } from '../cardRecords';
import { versionArt } from '../cardSources';
import { CachedImageBackground } from './CachedImageBackground';

interface Props {
  version: CardVersion;
  /** Uses the art of a short card. */
  short?: boolean;
  /** Uses the small art of a regular card. */
  small?: boolean;
  width: number;
  height: number;
  children: ReactNode;
}

/** The card art with the card's elements over it. */
export function CardBox({ version, short, small, width, height, children }: Props) {
  return (
    // The art is never mirrored, so in a right-to-left app the elements must not be either.
    <CachedImageBackground
      source={versionArt(version, { short, small })}
      placeholderColor={cardColors(version).bar}
      style={{ width, height, ...leftToRight }}
    >
      {children}
    </CachedImageBackground>
  );
}
