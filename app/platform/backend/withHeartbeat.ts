import { ping } from './ping';
import { withTimeout } from './withTimeout';

const HEARTBEAT_INTERVAL = 8000;

/** For a request that may take minutes: it ends soon when the line has gone silent, which only another one can tell. */
export const withHeartbeat = <Answer>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> =>
  withTimeout(limitMs, async (signal, giveUp) => {
    const heartbeat = setInterval(() => ping().catch(giveUp), HEARTBEAT_INTERVAL);
    try {
      return await request(signal);
    } finally {
      clearInterval(heartbeat);
    }
  });
