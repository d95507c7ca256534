import { useLayoutEffect } from 'react';

import { dropSecondTap } from './taps';

/** An effect for what comes and goes at a tap, and so puts other buttons under the finger. */
export function dropSecondTapAround() {
  dropSecondTap();
  return dropSecondTap;
}

export const useDropSecondTap = (): void => useLayoutEffect(dropSecondTapAround, []);
