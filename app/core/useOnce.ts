import { useRef, useState } from 'react';

import { useLatest } from './useLatest';

/**
 * For what ends a screen, such as a purchase or a report: however often it is asked for, it runs once, and again only
 * after it has answered false. Tells also what it is busy with: the arguments of that call.
 */
export function useOnce<Args extends unknown[]>(work: (...args: Args) => Promise<boolean>) {
  const [busyWith, setBusyWith] = useState<Args>();
  // The second tap of a double tap may come before the next drawing.
  const begun = useRef(false);

  const run = useLatest(async (...args: Args) => {
    if (begun.current) return;
    begun.current = true;
    setBusyWith(args);
    if (await work(...args)) return;
    begun.current = false;
    setBusyWith(undefined);
  });

  return [busyWith, run] as const;
}
