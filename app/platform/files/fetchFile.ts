import { expectOk } from '../backend/expectOk';
import { withinTime } from '../backend/withinTime';

const TIME_LIMIT = 60_000;

/** Reads what lies at an address, or gives up: a server that never answers would leave a spinner turning for ever. */
export const fetchFile = <Content>(
  url: string,
  read: (response: Response) => Promise<Content>,
): Promise<Content> => withinTime(TIME_LIMIT, async (signal) => read(expectOk(await fetch(url, { signal }))));
