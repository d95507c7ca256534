import { useLayoutEffect } from 'react';

import { dropSecondClick } from './dropSecondClick';

/** For what comes or goes at a click, and so puts other buttons under the pointer. */
export function useDropSecondClick(): void {
  useLayoutEffect(() => {
    dropSecondClick();
    return dropSecondClick;
  }, []);
}
