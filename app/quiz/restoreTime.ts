/** Milliseconds until the oldest spent entry comes back: 0 when it may now, nothing when none is spent. */
export function calculateRestoreTime(spentTimes: string[], period: number, now: number): number | undefined {
  const [oldest] = spentTimes;
  return oldest === undefined ? undefined : Math.max(0, Date.parse(oldest) + period - now);
}
