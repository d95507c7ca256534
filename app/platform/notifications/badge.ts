import { badgeCount } from './badgeCount';

let lastChange: Promise<unknown> = Promise.resolve();

// Changes run one after the other. Otherwise pushes that arrive together would all read the same count.
function change(next: (count: number) => number): Promise<void> {
  const done = lastChange.then(async () => badgeCount.write(Math.max(0, next(await badgeCount.read()))));
  lastChange = done.catch(() => {});
  return done;
}

/** The number on the app's icon. */
export const badge = {
  set: (count: number) => change(() => count),
  increment: () => change((count) => count + 1),
  decrement: (by = 1) => change((count) => count - by),
};
