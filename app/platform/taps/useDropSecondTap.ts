import { useLayoutEffect } from 'react';

import { dropSecondTap } from './dropSecondTap';

/** For what comes or goes at a tap, and so puts other buttons under the finger. */
export function useDropSecondTap(): void {
  useLayoutEffect(() => {
    dropSecondTap();
    return dropSecondTap;
  }, []);
}
