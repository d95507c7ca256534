import { RecentlyUsed } from '../../platform/RecentlyUsed';

/** Work that is done once for each key, however often it is asked for. What has failed is done again. */
export function onceFor<Input, Result>(
  keyOf: (input: Input) => string,
  work: (input: Input) => Promise<Result>,
): (input: Input) => Promise<Result> {
  const results = new RecentlyUsed<Result>(Infinity, () => 1);
  return (input) => results.get(keyOf(input), () => work(input));
}
