import { addresses } from './addresses';
import { withinTime } from './withinTime';

const PULSE = 8000;
/** Long, because an upload that fills a slow line holds the sign back. */
const PULSE_TIME_LIMIT = 20_000;

const askForSign = (signal: AbortSignal) =>
  fetch(addresses.server, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal });

/** For a request that may take minutes: it ends soon when the line has gone silent, which only another one can tell. */
export const whileLineLives = <Answer>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> =>
  withinTime(limitMs, async (signal, giveUp) => {
    const pulse = setInterval(() => withinTime(PULSE_TIME_LIMIT, askForSign).catch(giveUp), PULSE);
    try {
      return await request(signal);
    } finally {
      clearInterval(pulse);
    }
  });
