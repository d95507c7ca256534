import { describeFailure, sendTelemetry } from './telemetry';

let userId: string | undefined;

/** Reports errors that the app has caught and handled. */
export const crashLog = {
  record(context: string, failure: unknown): void {
    const url = process.env.EXPO_PUBLIC_CRASH_REPORTS_URL;
    if (!url) console.warn(context, failure);
    // A report that can't be sent is dropped. Reporting this failure too would never end.
    sendTelemetry(url, 'failure', { context, failure: describeFailure(failure), userId }).catch(() => {});
  },

  async setUserId(id: string): Promise<void> {
    userId = id;
  },
};
