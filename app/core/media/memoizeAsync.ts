import { LruCache } from '../../platform/LruCache';

/** Work that is done once for each key, however often it is asked for. What has failed is done again. */
export function memoizeAsync<Input, Result>(
  keyOf: (input: Input) => string,
  work: (input: Input) => Promise<Result>,
): (input: Input) => Promise<Result> {
  const results = new LruCache<Result>(Infinity, () => 1);
  return (input) => results.get(keyOf(input), () => work(input));
}
