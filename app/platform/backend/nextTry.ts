import { appState } from '../device/appState';
import { network } from '../device/network';
import { Listeners, type Unsubscribe } from '../Listeners';

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;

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
 * Calls `go` when it is time to ask once more for what got no answer: after a pause that grows with the tries made, or
 * as soon as the network, the server or the app itself is back.
 */
export function atNextTry(triesMade: number, go: () => void): Unsubscribe {
  watchDevice();
  const end = () => {
    clearTimeout(timer);
    stopListening();
  };
  const once = () => {
    end();
    go();
  };
  const timer = setTimeout(once, Math.min(FIRST_PAUSE * 2 ** triesMade, LONGEST_PAUSE));
  const stopListening = lineIsBack.add(once);
  return end;
}
