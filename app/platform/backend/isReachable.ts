import { withTimeout } from './withTimeout';

const TIME_LIMIT = 15_000;

/** Whether a web page loads. Of another site a browser reveals only that it responded, not the status. */
export const isReachable = (uri: string): Promise<boolean> =>
  withTimeout(TIME_LIMIT, (signal) => fetch(uri, { mode: 'no-cors', signal })).then(
    ({ ok, type }) => ok || type === 'opaque',
    () => false,
  );
