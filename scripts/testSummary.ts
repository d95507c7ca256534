export interface TestCounts {
  passed: number;
  failed: number;
}

/**
 * Counts the tests in Vitest's report. A run that fails without a failed test, for example because of an
 * unhandled rejection, counts as one failure.
 */
export function countTests(
  report: { numPassedTests: number; numFailedTests: number },
  exitedCleanly: boolean,
): TestCounts {
  return { passed: report.numPassedTests, failed: Math.max(report.numFailedTests, exitedCleanly ? 0 : 1) };
}
