import { expectOk } from '../backend/expectOk';
import { withTimeout } from '../backend/withTimeout';

const TIME_LIMIT = 60_000;

/** Downloads a file, with a timeout. Without it, a spinner could turn for ever. */
export const fetchFile = <Content>(
  url: string,
  read: (response: Response) => Promise<Content>,
): Promise<Content> =>
  withTimeout(TIME_LIMIT, async (signal) => read(expectOk(await fetch(url, { signal }))));
