/** Milliseconds until the oldest spent entry can be restored. 0 if it can now, undefined if none is spent. */
export function calculateRestoreTime(spentTimes: string[], period: number, now: number): number | undefined {
  const [oldest] = spentTimes;
  if (oldest === undefined) return undefined;
  const left = Date.parse(oldest) + period - now;
  // A time far in the future means that the server's clock was wrong when the entry was spent.
  return left > 2 * period ? 0 : Math.max(0, left);
}
