import type { Reading } from './fling.ts';

export interface Conditions {
  slowed: boolean;
  /** Frames per second of the plain paging list under the same conditions. */
  plain: number;
}

/** Returns the goals that a reading misses. */
export type Budget = (reading: Reading, conditions: Conditions) => string[];

const atLeast = (goal: number, { perSecond }: Reading) =>
  perSecond >= goal ? [] : [`under ${goal.toFixed(1)}`];

export const listBudget: Budget = (reading, { slowed, plain }) => [
  ...atLeast(slowed ? 0.8 * plain : 55, reading),
  ...(reading.blank ? ['blank frames'] : []),
];

export const dragBudget: Budget = (reading, { slowed }) => atLeast(slowed ? 45 : 55, reading);
