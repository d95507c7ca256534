import { DAY } from '../base/durations.ts';

export interface TimeRange {
  starts: number;
  /** The first moment after the period. */
  ends: number;
}

const JUNE = 5;

/**
 * Each function returns the period that contains this time. The summer lasts from June to August and counts
 * until the next one.
 */
export const periods = {
  daily(time: number): TimeRange {
    const starts = time - (time % DAY);
    return { starts, ends: starts + DAY };
  },
  weekly(time: number): TimeRange {
    const daysSinceMonday = (new Date(time).getUTCDay() + 6) % 7;
    const starts = time - (time % DAY) - daysSinceMonday * DAY;
    return { starts, ends: starts + 7 * DAY };
  },
  monthly(time: number): TimeRange {
    const [year, month] = yearAndMonth(time);
    return { starts: Date.UTC(year, month), ends: Date.UTC(year, month + 1) };
  },
  summer(time: number): TimeRange {
    const [thisYear, month] = yearAndMonth(time);
    const year = month < JUNE ? thisYear - 1 : thisYear;
    return { starts: Date.UTC(year, JUNE), ends: Date.UTC(year, JUNE + 3) };
  },
};

export type Period = keyof typeof periods;

export const periodNames = Object.keys(periods) as Period[];

function yearAndMonth(time: number): [number, number] {
  const date = new Date(time);
  return [date.getUTCFullYear(), date.getUTCMonth()];
}
