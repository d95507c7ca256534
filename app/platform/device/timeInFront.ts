import { appState } from './appState';

let watching = false;
let timeAway = 0;
let leftAt: number | undefined;

function watchApp(): void {
  if (watching) return;
  watching = true;
  appState.onChange((state) => {
    if (state === 'background') leftAt ??= Date.now();
    else if (leftAt !== undefined) {
      timeAway += Date.now() - leftAt;
      leftAt = undefined;
    }
  });
}

/**
 * A clock in milliseconds that stops while the app is in the background. iOS suspends the app there and ends
 * its requests. With the usual clock, all of them would have timed out when the user returns.
 */
export function timeInFront(): number {
  watchApp();
  return (leftAt ?? Date.now()) - timeAway;
}

/** Like `setTimeout` with this clock, but precise only to the second. Returns a function that cancels it. */
export function afterTimeInFront(delayMs: number, action: () => void): () => void {
  const end = timeInFront() + delayMs;
  const cancel = () => clearInterval(timer);
  const timer = setInterval(() => {
    if (timeInFront() < end) return;
    cancel();
    action();
  }, 1000);
  return cancel;
}
