import { appState } from '../device/appState';
import { network } from '../device/network';
import { timeInFront } from '../device/timeInFront';
import { Listeners, type Unsubscribe } from '../Listeners';
import { UserChangedError } from './signIn/session';

/** The pauses between them add up to a few seconds. Nobody waits longer at a spinner. */
export const MAX_RETRIES = 4;
const FIRST_DELAY = 500;
const MAX_DELAY = 30_000;
const MAX_PROBE_DELAY = 4000;

const online = new Listeners();
let watching = false;

/** Reports that the server responds again. Everything that waits in `scheduleRetry` is retried at once. */
export const announceOnline = (): void => online.emit();

function watchDevice(): void {
  if (watching) return;
  watching = true;
  let connected = true;
  network.watch((now) => {
    if (now && !connected) announceOnline();
    connected = now;
  });
  appState.onChange((state) => state === 'active' && announceOnline());
}

/**
 * Like `scheduleRetry`, with shorter pauses, for the one request that checks whether the server is back.
 * Its `announceOnline` starts all the other retries.
 */
export const scheduleProbe = (attempt: number, retry: () => void): Unsubscribe =>
  scheduleRetry(attempt, retry, MAX_PROBE_DELAY);

/**
 * Retry with backoff: calls `retry` after a pause that doubles with each attempt, or as soon as the network,
 * the server or the app itself is back. Returns a function that cancels it.
 */
export function scheduleRetry(attempt: number, retry: () => void, maxDelay = MAX_DELAY): Unsubscribe {
  watchDevice();
  const cancel = () => {
    clearTimeout(timer);
    stopListening();
  };
  const retryNow = () => {
    cancel();
    retry();
  };
  const delay = Math.min(FIRST_DELAY * 2 ** attempt, maxDelay);
  // Random jitter: without it, all users would return to a restarted server at the same moment.
  const timer = setTimeout(retryNow, delay * (0.75 + Math.random() / 2));
  const stopListening = online.add(retryNow);
  return cancel;
}

/**
 * Retries a failed request, with backoff, while `canRetry` allows it. After `retryForMs` milliseconds in the
 * foreground, the next failure is final. Only for requests that may reach the server twice.
 */
export async function withRetry<Result>(
  retryForMs: number,
  request: () => Promise<Result>,
  canRetry: (failure: unknown) => boolean = () => true,
): Promise<Result> {
  const started = timeInFront();
  for (let attempt = 0; ; attempt++) {
    try {
      return await request();
    } catch (failure) {
      const isLast = attempt === MAX_RETRIES || timeInFront() - started > retryForMs;
      if (isLast || failure instanceof UserChangedError || !canRetry(failure)) throw failure;
      await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve));
    }
  }
}
