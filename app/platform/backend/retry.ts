import { appState } from '../device/appState';
import { network } from '../device/network';
import { timeInFront } from '../device/timeInFront';
import { Listeners, type Unsubscribe } from '../Listeners';
import { UserChangedError } from './signIn/session';

/** So many pauses together are a few seconds: for longer nobody waits before a spinner. */
export const MAX_RETRIES = 4;
const FIRST_DELAY = 500;
const MAX_DELAY = 30_000;
const MAX_PROBE_DELAY = 4000;

const online = new Listeners();
let watching = false;

/** Tells that a request has got through again, so that whatever else waits for a next try has it now. */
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
 * Like `scheduleRetry`, for the one thing that looks whether the line is back. All others hear it from there with
 * `announceOnline`, so it looks often.
 */
export const scheduleProbe = (attempt: number, go: () => void): Unsubscribe =>
  scheduleRetry(attempt, go, MAX_PROBE_DELAY);

/**
 * Calls `go` when it is time to ask once more for what got no answer: after a pause that grows with the tries made, or
 * as soon as the network, the server or the app itself is back.
 */
export function scheduleRetry(attempt: number, go: () => void, maxDelay = MAX_DELAY): Unsubscribe {
  watchDevice();
  const end = () => {
    clearTimeout(timer);
    stopListening();
  };
  const once = () => {
    end();
    go();
  };
  const pause = Math.min(FIRST_DELAY * 2 ** attempt, maxDelay);
  // Spread by chance: a server that comes back would else have all users at the same moment.
  const timer = setTimeout(once, pause * (0.75 + Math.random() / 2));
  const stopListening = online.add(once);
  return end;
}

/**
 * Asks once more for what may be asked for twice, while a failure says that no answer came. After `retryForMs`
 * milliseconds in front it gives up at the next failure.
 */
export async function withRetry<Answer>(
  retryForMs: number,
  ask: () => Promise<Answer>,
  gotNoAnswer: (failure: unknown) => boolean = () => true,
): Promise<Answer> {
  const started = timeInFront();
  for (let attempt = 0; ; attempt++) {
    try {
      return await ask();
    } catch (failure) {
      const isLast = attempt === MAX_RETRIES || timeInFront() - started > retryForMs;
      if (isLast || failure instanceof UserChangedError || !gotNoAnswer(failure)) throw failure;
      await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve));
    }
  }
}
