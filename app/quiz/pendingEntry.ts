import { StoredValue } from '../core/storage';

/**
 * The idempotency key of a request for a quiz entry that got no response. The server may have spent the
 * entry, so the next game sends the same key: even if the user has no other entry left, and after a restart.
 */
export const askedEntry = new StoredValue<string>(
  'pendingQuizEntry',
  () => '',
  (key) => typeof key === 'string',
);
