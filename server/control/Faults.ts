import { setTimeout as sleep } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';

import { BAD_TOKEN_STATUS } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { RandomFault } from './flakyNetwork.ts';

export interface Fault {
  /** Hits requests whose path starts so. */
  path: string;
  /** ...and that are sent by this method. Uploads and the pictures that are shown share their paths. */
  method?: string;
  /** ...and whose body holds this text, such as an operation's name. */
  body?: string;
  /** How many requests it hits. One, if left out. */
  times?: number;
  /** Milliseconds before the request is worked on. */
  delay?: number;
  /** Answered in place of the real answer. */
  status?: number;
  /** Milliseconds for which the answer is kept back after the work. */
  late?: number;
  /** The work is done, but the line breaks before the answer. */
  lost?: boolean;
  /** The line breaks before the work. */
  refused?: boolean;
}

interface Waiting extends Fault {
  times: number;
  gate?: () => Promise<void>;
  /** The gate holds back the answer, not the work. */
  worked?: boolean;
}

/** Makes the next answers slow or bad. Only a server that was started for tests has it. */
export class Faults {
  #waiting: Waiting[] = [];
  /** What becomes of all other requests. */
  luck: RandomFault | undefined;

  add(fault: Fault): void {
    this.#waiting.push({ ...fault, times: fault.times ?? 1 });
  }

  /**
   * Keeps the next such request waiting until `release`: a race without a guess at milliseconds. With `worked` the work
   * is done at once, and only the answer waits.
   */
  hold(fault: Pick<Waiting, 'path' | 'method' | 'body' | 'status' | 'lost' | 'worked'>): {
    arrived: Promise<void>;
    release: () => void;
  } {
    const arrival = Promise.withResolvers<void>();
    const release = Promise.withResolvers<void>();
    const gate = () => {
      arrival.resolve();
      return release.promise;
    };
    this.#waiting.push({ ...fault, times: 1, gate });
    return { arrived: arrival.promise, release: release.resolve };
  }

  clear(): void {
    this.#waiting = [];
    this.luck = undefined;
  }

  readonly middleware: MiddlewareHandler = async (c, next) => {
    const onPath = ({ path, method = c.req.method }: Fault) =>
      c.req.path.startsWith(path) && c.req.method === method;
    const body =
      (this.luck && c.req.method === 'POST') || this.#waiting.some((fault) => onPath(fault) && fault.body)
        ? await c.req.raw.clone().text()
        : '';
    const chosen = this.#waiting.find(
      (fault) => fault.times > 0 && onPath(fault) && body.includes(fault.body ?? ''),
    );
    if (chosen) chosen.times--;
    const fault: Omit<Waiting, 'path' | 'times'> = chosen ?? this.luck?.(c.req.raw, body) ?? {};
    const breakLine = () => (c.env as HttpBindings).outgoing.destroy();

    if (!fault.worked) await fault.gate?.();
    if (fault.delay) await sleep(fault.delay);
    if (fault.refused) {
      breakLine();
      return new Response();
    }
    if (fault.status !== undefined) {
      const code = fault.status === BAD_TOKEN_STATUS ? 'auth/invalid-token' : 'unavailable';
      return Response.json(new ApiError(code, 'A test asked for this failure.').body, {
        status: fault.status,
      });
    }
    await next();
    if (fault.worked) await fault.gate?.();
    if (fault.late) await sleep(fault.late);
    if (fault.lost) breakLine();
  };
}
