import { useRef } from 'react';

import { doubleTapMs } from './timers';
import { useLatest } from './useLatest';

/**
 * For a button that removes its row: the next row slides under the finger at once, and its button would take
 * the second tap of a double tap. The answered function stays the same between drawings.
 */
export function useFirstTap<Args extends unknown[]>(action: (...args: Args) => unknown) {
  const lastTap = useRef(-Infinity);
  return useLatest((...args: Args) => {
    if (performance.now() - lastTap.current < doubleTapMs) return;
    lastTap.current = performance.now();
    action(...args);
  });
}
