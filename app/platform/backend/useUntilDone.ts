import { useEffect, useEffectEvent } from 'react';

import { scheduleRetry } from './retry';

/** Does the work at once and retries it, with backoff, until `done` is true. */
export function useUntilDone(done: boolean, work: () => Promise<unknown>): void {
  const onAttempt = useEffectEvent(work);

  useEffect(() => {
    if (done) return;
    let stopped = false;
    let cancelRetry = () => {};
    async function attemptWork(attempt: number) {
      await onAttempt();
      if (!stopped) cancelRetry = scheduleRetry(attempt, () => void attemptWork(attempt + 1));
    }
    void attemptWork(0);
    return () => {
      stopped = true;
      cancelRetry();
    };
  }, [done]);
}
