import { useEffect, useEffectEvent } from 'react';

import { scheduleRetry } from './retry';

/** Does the work at once, and again at each next try until it is done. */
export function useUntilDone(done: boolean, work: () => Promise<unknown>): void {
  const onTry = useEffectEvent(work);

  useEffect(() => {
    if (done) return;
    let left = false;
    let stopWaiting = () => {};
    async function go(attempt: number) {
      await onTry();
      if (!left) stopWaiting = scheduleRetry(attempt, () => void go(attempt + 1));
    }
    void go(0);
    return () => {
      left = true;
      stopWaiting();
    };
  }, [done]);
}
