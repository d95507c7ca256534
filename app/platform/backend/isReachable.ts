import { withTimeout } from './withTimeout';

const TIME_LIMIT = 15_000;

/** Whether a web page can be had. Browsers say no more of another site than that it has answered. */
export const isReachable = (uri: string): Promise<boolean> =>
  withTimeout(TIME_LIMIT, (signal) => fetch(uri, { mode: 'no-cors', signal })).then(
    ({ ok, type }) => ok || type === 'opaque',
    () => false,
  );
