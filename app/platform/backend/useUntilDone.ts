import { useEffect, useEffectEvent } from 'react';

import { atNextTry } from './nextTry';

/** Does the work at once, and again at each next try until it is done. */
export function useUntilDone(done: boolean, work: () => Promise<unknown>): void {
  const onTry = useEffectEvent(work);

  useEffect(() => {
    if (done) return;
    let left = false;
    let stopWaiting = () => {};
    async function go(triesMade: number) {
      await onTry();
      if (!left) stopWaiting = atNextTry(triesMade, () => void go(triesMade + 1));
    }
    void go(0);
    return () => {
      left = true;
      stopWaiting();
    };
  }, [done]);
}
