import { StoredValue } from '../core/storage';

/**
 * The key of an entry that was asked for and got no answer. It may be spent, so the next game is played with it: even if
 * no other is left, and after a restart.
 */
export const askedEntry = new StoredValue<string>(
  'askedQuizEntry',
  () => '',
  (key) => typeof key === 'string',
);
