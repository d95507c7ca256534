import { setTimeout as sleep } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import type { MiddlewareHandler } from 'hono';

import { BAD_TOKEN_STATUS } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { RandomFault } from './flakyNetwork.ts';

export interface Fault {
  /** Affects requests whose path starts with this. */
  path: string;
  /** ...and that have this method. Uploads and downloads of a picture share one path. */
  method?: string;
  /** ...and whose body contains this text, such as an operation's name. */
  body?: string;
  /** How many requests it affects. The default is 1. */
  times?: number;
  /** Milliseconds before the server handles the request. */
  delay?: number;
  /** Responds with this status, and doesn't handle the request. */
  status?: number;
  /** Milliseconds between handling the request and sending the response. */
  late?: number;
  /** Handles the request, but drops the connection before the response. */
  lost?: boolean;
  /** Drops the connection before the request is handled. */
  refused?: boolean;
}

interface Waiting extends Fault {
  times: number;
  gate?: () => Promise<void>;
  /** Handles the request at once: `gate` delays only the response. */
  worked?: boolean;
}

/**
 * Fault injection: delays requests, fails them or drops their connections. Only servers for tests have it.
 */
export class Faults {
  #waiting: Waiting[] = [];
  /** Chooses a fault for each request that matches none of the others. */
  randomFault: RandomFault | undefined;

  add(fault: Fault): void {
    this.#waiting.push({ ...fault, times: fault.times ?? 1 });
  }

  /**
   * Holds the next matching request until `release` is called, so that a test of a race doesn't depend on
   * timing. With `worked`, the request is handled at once and only its response waits.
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
    this.randomFault = undefined;
  }

  readonly middleware: MiddlewareHandler = async (c, next) => {
    const onPath = ({ path, method = c.req.method }: Fault) =>
      c.req.path.startsWith(path) && c.req.method === method;
    const body =
      (this.randomFault && c.req.method === 'POST') ||
      this.#waiting.some((fault) => onPath(fault) && fault.body)
        ? await c.req.raw.clone().text()
        : '';
    const chosen = this.#waiting.find(
      (fault) => fault.times > 0 && onPath(fault) && body.includes(fault.body ?? ''),
    );
    if (chosen) chosen.times--;
    const fault: Omit<Waiting, 'path' | 'times'> = chosen ?? this.randomFault?.(c.req.raw, body) ?? {};
    const dropConnection = () => (c.env as HttpBindings).outgoing.destroy();

    if (!fault.worked) await fault.gate?.();
    if (fault.delay) await sleep(fault.delay);
    if (fault.refused) {
      dropConnection();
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
    if (fault.lost) dropConnection();
  };
}
