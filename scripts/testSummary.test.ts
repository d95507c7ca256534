import { expect, test } from 'vitest';

import { countTests } from './testSummary.ts';

test.each([
  ['all tests passed', 0, true, 0],
  ['tests failed', 3, false, 3],
  ['the runner failed without a failed test', 0, false, 1],
])('counts a run in which %s', (_, numFailedTests, exitedCleanly, failed) => {
  expect(countTests({ numPassedTests: 7, numFailedTests }, exitedCleanly)).toEqual({ passed: 7, failed });
});
