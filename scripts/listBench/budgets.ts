import type { Reading } from './fling.ts';

export interface Conditions {
  slowed: boolean;
  /** The frames a second of the plain paging list under the same conditions. */
  plain: number;
}

/** Answers what a reading misses. */
export type Marks = (reading: Reading, conditions: Conditions) => string[];

const atLeast = (mark: number, { perSecond }: Reading) =>
  perSecond >= mark ? [] : [`under ${mark.toFixed(1)}`];

export const listMarks: Marks = (reading, { slowed, plain }) => [
  ...atLeast(slowed ? 0.8 * plain : 55, reading),
  ...(reading.blank ? ['blank frames'] : []),
];

export const dragMarks: Marks = (reading, { slowed }) => atLeast(slowed ? 45 : 55, reading);
