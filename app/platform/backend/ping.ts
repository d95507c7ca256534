import { urls } from './urls';
import { withTimeout } from './withTimeout';

/** Long, because an upload that fills a slow connection delays the ping. */
const TIME_LIMIT = 20_000;

/** Resolves when the server responds, with whatever status. */
export const ping = (): Promise<unknown> =>
  withTimeout(TIME_LIMIT, (signal) =>
    fetch(urls.server, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal }),
  );
