import { useEffect, useEffectEvent, useRef } from 'react';

import { scheduleRetry } from '../backend/retry';

/** In the browser also the app's own pictures, whose addresses begin with a slash. */
const isDownloaded = /^(https?:|\/)/;

/** Undefined while it can't be told, because the server is away. */
async function isThere(address: string): Promise<boolean | undefined> {
  try {
    const { ok, status } = await fetch(address, { method: 'HEAD' });
    return status < 500 ? ok : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Calls `retry` once the picture that has failed can be had. Until then it asks out of sight: a picture that tried again
 * itself would flicker over what stands in for it.
 */
export function useRetry(failed: string | number | undefined, retry: () => void): void {
  const onThere = useEffectEvent(retry);
  const retried = useRef<typeof failed>(undefined);

  useEffect(() => {
    // What was there and failed again is no picture.
    if (typeof failed !== 'string' || !isDownloaded.test(failed) || failed === retried.current) return;
    const wait = (attempt: number) =>
      scheduleRetry(attempt, async () => {
        const there = await isThere(failed);
        if (over) return;
        if (there === undefined) stop = wait(attempt + 1);
        if (!there) return;
        retried.current = failed;
        onThere();
      });
    let over = false;
    let stop = wait(0);
    return () => {
      over = true;
      stop();
    };
  }, [failed]);
}
