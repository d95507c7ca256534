import { signOfLife } from './signOfLife';
import { withinTime } from './withinTime';

const PULSE = 8000;

/** For a request that may take minutes: it ends soon when the line has gone silent, which only another one can tell. */
export const whileLineLives = <Answer>(
  limitMs: number,
  request: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> =>
  withinTime(limitMs, async (signal, giveUp) => {
    const pulse = setInterval(() => signOfLife().catch(giveUp), PULSE);
    try {
      return await request(signal);
    } finally {
      clearInterval(pulse);
    }
  });
