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

/** Like `setTimeout`, by this clock. Answers a function that cancels it. */
export function afterTimeInFront(delayMs: number, action: () => void): () => void {
  const end = timeInFront() + delayMs;
  const check = () => {
    const left = end - timeInFront();
    if (left <= 0) action();
    // In the background the clock stands still, and the last millisecond would be checked without end.
    else timer = setTimeout(check, Math.max(left, 1000));
  };
  let timer = setTimeout(check, delayMs);
  return () => clearTimeout(timer);
}
