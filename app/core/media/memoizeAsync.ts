import { LruCache } from '../../platform/LruCache';

/** Memoizes an async function by key. A failed call is not cached. */
export function memoizeAsync<Input, Result>(
  keyOf: (input: Input) => string,
  work: (input: Input) => Promise<Result>,
): (input: Input) => Promise<Result> {
  const results = new LruCache<Result>(Infinity, () => 1);
  return (input) => results.get(keyOf(input), () => work(input));
}
