import { appState } from '../device/appState';
import { network } from '../device/network';
import { timeInFront } from '../device/timeInFront';
import { Listeners, type Unsubscribe } from '../Listeners';
import { UserLeft } from './session';

/** So many pauses together are a few seconds: for longer nobody waits before a spinner. */
export const MOST_RETRIES = 4;
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;
const LONGEST_PAUSE_OF_A_LOOKOUT = 4000;

const lineIsBack = new Listeners();
let watching = false;

/** Tells that a request has got through again, so that whatever else waits for a next try has it now. */
export const announceLine = (): void => lineIsBack.emit();

function watchDevice(): void {
  if (watching) return;
  watching = true;
  let connected = true;
  network.watch((now) => {
    if (now && !connected) announceLine();
    connected = now;
  });
  appState.onChange((state) => state === 'active' && announceLine());
}

/**
 * Like `atNextTry`, for the one thing that looks whether the line is back. All others hear it from there with
 * `announceLine`, so it looks often.
 */
export const asLookout = (triesMade: number, go: () => void): Unsubscribe =>
  atNextTry(triesMade, go, LONGEST_PAUSE_OF_A_LOOKOUT);

/**
 * Calls `go` when it is time to ask once more for what got no answer: after a pause that grows with the tries made, or
 * as soon as the network, the server or the app itself is back.
 */
export function atNextTry(triesMade: number, go: () => void, longestPause = LONGEST_PAUSE): Unsubscribe {
  watchDevice();
  const end = () => {
    clearTimeout(timer);
    stopListening();
  };
  const once = () => {
    end();
    go();
  };
  const pause = Math.min(FIRST_PAUSE * 2 ** triesMade, longestPause);
  // Spread by chance: a server that comes back would else have all users at the same moment.
  const timer = setTimeout(once, pause * (0.75 + Math.random() / 2));
  const stopListening = lineIsBack.add(once);
  return end;
}

/**
 * Asks once more for what may be asked for twice, while a failure says that no answer came. After `patience`
 * milliseconds in front it gives up at the next failure.
 */
export async function askAgain<Answer>(
  patience: number,
  ask: () => Promise<Answer>,
  gotNoAnswer: (failure: unknown) => boolean = () => true,
): Promise<Answer> {
  const started = timeInFront();
  for (let triesMade = 0; ; triesMade++) {
    try {
      return await ask();
    } catch (failure) {
      const isLast = triesMade === MOST_RETRIES || timeInFront() - started > patience;
      if (isLast || failure instanceof UserLeft || !gotNoAnswer(failure)) throw failure;
      await new Promise<void>((resolve) => void atNextTry(triesMade, resolve));
    }
  }
}
