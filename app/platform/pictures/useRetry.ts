import { useEffect, useEffectEvent, useRef } from 'react';

import { scheduleRetry } from '../backend/retry';

/** In the browser this includes the app's own pictures, whose URLs begin with a slash. */
const isDownloaded = /^(https?:|\/)/;

/** Returns undefined if the server doesn't respond. */
async function isAvailable(url: string): Promise<boolean | undefined> {
  try {
    const { ok, status } = await fetch(url, { method: 'HEAD' });
    return status < 500 ? ok : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Checks in the background, with backoff, whether a picture that failed to load is available, and then calls
 * `retry`. If the picture view itself retried, it would flicker over the fallback.
 */
export function useRetry(failed: string | number | undefined, retry: () => void): void {
  const onAvailable = useEffectEvent(retry);
  const retried = useRef<typeof failed>(undefined);

  useEffect(() => {
    // If it was available and failed again, the file is no picture.
    if (typeof failed !== 'string' || !isDownloaded.test(failed) || failed === retried.current) return;
    const wait = (attempt: number) =>
      scheduleRetry(attempt, async () => {
        const available = await isAvailable(failed);
        if (over) return;
        if (available === undefined) stop = wait(attempt + 1);
        if (!available) return;
        retried.current = failed;
        onAvailable();
      });
    let over = false;
    let stop = wait(0);
    return () => {
      over = true;
      stop();
    };
  }, [failed]);
}
