import { AsyncLocalStorage } from 'node:async_hooks';
import type { Socket } from 'node:net';

import { ApiError } from './ApiError.ts';

/** The client whose request is being served. `serveWithLimits` sets it for each request. */
export const currentClient = new AsyncLocalStorage<{
  /** The IP address, or the first half of an IPv6 address. */
  address: string;
  socket?: Socket;
}>();

const MAX_BREAK_MS = 5;

/**
 * Lets Node do what doesn't go through a queue: it accepts one new connection in each round of its event
 * loop.
 */
function afterBreak(end: number, next: () => void): void {
  if (performance.now() < end) setImmediate(afterBreak, end, next);
  else next();
}

interface Queue {
  waiting: (() => void)[];
  /**
   * Time used so far, in ms. A client that comes back starts at the current minimum, so idle time earns no
   * credit.
   */
  used: number;
}

/**
 * Fair queueing: each IP address has its own queue, and the one that has used the least time is served next.
 * A client that sends hundreds of requests, or slow ones, delays only itself. Returns `enqueue(work)`, which
 * runs up to `concurrency` pieces of work at once. It throws instead if the client has disconnected.
 */
export function fairQueue(concurrency: number, order: 'newest first' | 'oldest first' = 'newest first') {
  const queues = new Map<string, Queue>();
  let free = concurrency;
  let minUsed = 0;

  function next() {
    let first: Queue | undefined;
    for (const [address, queue] of queues) {
      if (queue.waiting.length === 0) {
        if (queue.used < minUsed) queues.delete(address);
      } else if (!first || queue.used < first.used) first = queue;
    }
    if (!first) return void free++;
    // The next one takes over the slot, so `free` stays 0 and newcomers can't jump the queue.
    (order === 'newest first' ? first.waiting.pop() : first.waiting.shift())!();
  }

  return async function enqueue<Result>(work: () => Result | Promise<Result>): Promise<Result> {
    const { address, socket } = currentClient.getStore() ?? { address: '' };
    const queue = queues.get(address) ?? { waiting: [], used: 0 };
    queues.set(address, queue);
    queue.used = Math.max(queue.used, minUsed);
    if (free > 0) free--;
    else await new Promise<void>((begin) => queue.waiting.push(begin));
    minUsed = Math.max(queue.used, minUsed);
    const start = performance.now();
    try {
      if (socket?.destroyed) throw new ApiError('unavailable', 'The client has disconnected.');
      return await work();
    } finally {
      // Delayed, so that it also counts what the caller does synchronously after `await enqueue(…)`.
      setImmediate(() => {
        const end = performance.now();
        queue.used += end - start;
        afterBreak(end + Math.min((end - start) / 8, MAX_BREAK_MS), next);
      });
    }
  };
}

const enqueueOnMainThread = fairQueue(1, 'oldest first');

/**
 * Waits until it is this client's turn on the main thread, which serves all clients. The turn covers the
 * caller's synchronous code after `await waitForMainThread()`.
 */
export const waitForMainThread = () => enqueueOnMainThread(() => {});
