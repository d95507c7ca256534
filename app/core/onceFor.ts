/** Work that is done once for each key, however often it is asked for. What has failed is done again. */
export function onceFor<Input, Result>(
  keyOf: (input: Input) => string,
  work: (input: Input) => Promise<Result>,
): (input: Input) => Promise<Result> {
  const results = new Map<string, Promise<Result>>();
  return (input) => {
    const key = keyOf(input);
    const known = results.get(key);
    if (known) return known;
    const result = work(input);
    results.set(key, result);
    result.catch(() => results.delete(key));
    return result;
  };
}
