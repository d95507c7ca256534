import { ping } from './ping';
import { withTimeout } from './withTimeout';

const PING_INTERVAL = 8000;

/**
 * Pings the server during a long request and aborts the request when a ping fails. A dead connection would
 * otherwise go unnoticed until the timeout.
 */
export const withHeartbeat = <Result>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> =>
  withTimeout(limitMs, async (signal, giveUp) => {
    const heartbeat = setInterval(() => ping().catch(giveUp), PING_INTERVAL);
    try {
      return await request(signal);
    } finally {
      clearInterval(heartbeat);
    }
  });
