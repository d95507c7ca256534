import { useLayoutEffect } from 'react';

import { dropSecondTap } from './taps';

/** An effect for views that open and close at a tap, because both put other buttons under the finger. */
export function dropSecondTapAround() {
  dropSecondTap();
  return dropSecondTap;
}

export const useDropSecondTap = (): void => useLayoutEffect(dropSecondTapAround, []);
