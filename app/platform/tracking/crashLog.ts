import { describeFailure, sendTelemetry } from './telemetry';

let userId: string | undefined;

/** Failures that the app caught and lived through. */
export const crashLog = {
  record(context: string, failure: unknown): void {
    const address = process.env.EXPO_PUBLIC_CRASH_REPORTS_URL;
    if (!address) console.warn(context, failure);
    // A report that can't be sent is dropped: reporting that would never end.
    sendTelemetry(address, 'failure', { context, failure: describeFailure(failure), userId }).catch(() => {});
  },

  async setUserId(id: string): Promise<void> {
    userId = id;
  },
};
