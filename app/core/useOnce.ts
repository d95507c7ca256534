import { useRef, useState } from 'react';

import { useLatest } from './useLatest';

/**
 * For an action that ends a screen, such as a purchase or a report. It runs once, however often it is called,
 * and again only after it has resolved to false. Also returns the arguments of the call that is running.
 */
export function useOnce<Args extends unknown[]>(work: (...args: Args) => Promise<boolean>) {
  const [busyWith, setBusyWith] = useState<Args>();
  // The second tap of a double tap may come before the next render.
  const started = useRef(false);

  const run = useLatest(async (...args: Args) => {
    if (started.current) return;
    started.current = true;
    setBusyWith(args);
    if (await work(...args)) return;
    started.current = false;
    setBusyWith(undefined);
  });

  return [busyWith, run] as const;
}
