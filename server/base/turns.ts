import { AsyncLocalStorage } from 'node:async_hooks';

/** The network address for which something is done now. */
export const asker = new AsyncLocalStorage<string>();

/**
 * Gives work its turn, so much at a time. For lines in which strangers wait for one another: each network address has a
 * line of its own, and they take turns. So whoever asks for hundreds of things keeps his own waiting.
 */
export function turns(places: number, order: 'newest first' | 'oldest first' = 'newest first') {
  /** By address. The one that has waited longest for a turn stands first. */
  const waiting = new Map<string, (() => void)[]>();
  let free = places;

  /** Whoever has his turn, or had it, lets all others go first. */
  function toTheEnd(address: string) {
    const line = waiting.get(address);
    waiting.delete(address);
    if (line?.length) waiting.set(address, line);
  }

  function next() {
    const [line] = waiting.values();
    if (!line) return void free++;
    // The place goes straight to the next: nobody slips in between.
    (order === 'newest first' ? line.pop() : line.shift())!();
  }

  return async function inTurn<Result>(work: () => Result | Promise<Result>): Promise<Result> {
    const address = asker.getStore() ?? '';
    if (free > 0) free--;
    else {
      await new Promise<void>((begin) => {
        const line = waiting.get(address);
        if (line) line.push(begin);
        else waiting.set(address, [begin]);
      });
      toTheEnd(address);
    }
    try {
      return await work();
    } finally {
      toTheEnd(address);
      // Later, so that this thread also gets to what has no line.
      setImmediate(next);
    }
  };
}

const onThisThread = turns(1, 'oldest first');

/** One thread answers everybody. What follows without waiting for anything is the asker's turn on it. */
export const threadTurn = () => onThisThread(() => {});
