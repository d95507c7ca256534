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
 * A clock in milliseconds that stops while the app is in the background. There iPhones suspend the app and end its requests:
 * by the usual clock, each of them would be out of time when the user comes back.
 */
export function timeInFront(): number {
  watchApp();
  return (leftAt ?? Date.now()) - timeAway;
}

/** Calls `action` after a delay by this clock, to the second. Answers a function that cancels it. */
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
