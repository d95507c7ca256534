import { useEffect, useRef } from 'react';

import { useLatest } from '../../../core/useLatest';
import { DOUBLE_TAP_MS } from '../../../platform/taps/tapLimits';

export interface TapActions {
  onPress(): void;
  onDoublePress?(): void;
}

/**
 * Distinguishes single from double taps. With `waits`, a single tap counts only when no second one can
 * follow.
 */
export function useTaps({ onPress, onDoublePress }: TapActions, waits: boolean): () => void {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const press = useLatest(onPress);
  useEffect(() => () => clearTimeout(pending.current), []);

  return useLatest(() => {
    if (pending.current !== undefined) {
      clearTimeout(pending.current);
      pending.current = undefined;
      return onDoublePress?.();
    }
    pending.current = setTimeout(() => {
      pending.current = undefined;
      if (waits) press();
    }, DOUBLE_TAP_MS);
    if (!waits) press();
  });
}
