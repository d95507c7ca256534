import { expectOk } from '../backend/expectOk';
import { withTimeout } from '../backend/withTimeout';

const TIME_LIMIT = 60_000;

/** Reads what lies at an address, or gives up: a server that never answers would leave a spinner turning for ever. */
export const fetchFile = <Content>(
  url: string,
  read: (response: Response) => Promise<Content>,
): Promise<Content> =>
  withTimeout(TIME_LIMIT, async (signal) => read(expectOk(await fetch(url, { signal }))));
