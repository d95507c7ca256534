export interface Tally {
  passed: number;
  failed: number;
}

/** A runner can fail without a failed test (a file that doesn't load, a stray rejection): that counts too. */
export function tallyOfReport(
  report: { numPassedTests: number; numFailedTests: number },
  exitedCleanly: boolean,
): Tally {
  return { passed: report.numPassedTests, failed: Math.max(report.numFailedTests, exitedCleanly ? 0 : 1) };
}
