import { AsyncLocalStorage } from 'node:async_hooks';
import type { Socket } from 'node:net';

import { ApiError } from './ApiError.ts';

/** For whom something is done now. `serveWithLimits` sets it for each request. */
export const currentClient = new AsyncLocalStorage<{
  /** In the network. */
  address: string;
  socket?: Socket;
}>();

/** In milliseconds. */
const MAX_BREAK_MS = 5;

/** Meanwhile this thread gets to what has no line: it takes up one new connection a round. */
function afterBreak(end: number, next: () => void): void {
  if (performance.now() < end) setImmediate(afterBreak, end, next);
  else next();
}

interface Queue {
  waiting: (() => void)[];
  /** In milliseconds. Who comes back after a while has used as much as whoever is next. */
  used: number;
}

/**
 * Gives work its turn, so much at a time. For lines in which strangers wait for one another: each network address has a
 * line of its own, and the one that has used the least time is next. So whoever asks for hundreds of things, or for long
 * ones, keeps his own waiting. What its currentClient no longer waits for is refused, not done.
 */
export function fairQueue(places: number, order: 'newest first' | 'oldest first' = 'newest first') {
  const lines = new Map<string, Queue>();
  let free = places;
  let leastUsed = 0;

  function next() {
    let first: Queue | undefined;
    for (const [address, line] of lines) {
      if (line.waiting.length === 0) {
        if (line.used < leastUsed) lines.delete(address);
      } else if (!first || line.used < first.used) first = line;
    }
    if (!first) return void free++;
    // The place goes straight to the next: nobody slips in between.
    (order === 'newest first' ? first.waiting.pop() : first.waiting.shift())!();
  }

  return async function inTurn<Result>(work: () => Result | Promise<Result>): Promise<Result> {
    const { address, socket } = currentClient.getStore() ?? { address: '' };
    const line = lines.get(address) ?? { waiting: [], used: 0 };
    lines.set(address, line);
    line.used = Math.max(line.used, leastUsed);
    if (free > 0) free--;
    else await new Promise<void>((begin) => line.waiting.push(begin));
    leastUsed = Math.max(line.used, leastUsed);
    const start = performance.now();
    try {
      if (socket?.destroyed) throw new ApiError('unavailable', 'The client has disconnected.');
      return await work();
    } finally {
      // Later, so that what the caller goes on with at once counts, too.
      setImmediate(() => {
        const end = performance.now();
        line.used += end - start;
        afterBreak(end + Math.min((end - start) / 8, MAX_BREAK_MS), next);
      });
    }
  };
}

const onThisThread = fairQueue(1, 'oldest first');

/** One thread answers everybody. What follows without waiting for anything is the currentClient's turn on it. */
export const waitForMainThread = () => onThisThread(() => {});
