import { useEffect, useRef, type ReactNode } from 'react';

import { showKoviraError } from './flashMessages';
import type { KoviraError } from './KoviraError';

interface Props {
  error?: KoviraError | null;
  children?: ReactNode;
}

/** Shows a screen's error once. A new object counts as a new error. */
export function AsyncTaskComponent({ error, children }: Props) {
  // Effects run again when a frozen screen comes back.
  const shown = useRef<Props['error']>(undefined);
  useEffect(() => {
    if (error && error !== shown.current) showKoviraError(error);
    shown.current = error;
  }, [error]);
  return children ?? null;
}
