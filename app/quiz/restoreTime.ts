/** Milliseconds until the oldest spent entry comes back: 0 when it may now, nothing when none is spent. */
export function calculateRestoreTime(spentTimes: string[], period: number, now: number): number | undefined {
  const [oldest] = spentTimes;
  if (oldest === undefined) return undefined;
  const left = Date.parse(oldest) + period - now;
  // Spent far in the future: the server's clock was wrong then.
  return left > 2 * period ? 0 : Math.max(0, left);
}
