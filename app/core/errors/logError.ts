import { crashLog } from '../../platform/tracking/crashLog';

export function logError(context: string, failure: unknown): void {
  // A request that was aborted, or whose user has left, has not failed.
  if (failure instanceof Error && ['AbortError', 'UserChangedError'].includes(failure.name)) return;
  crashLog.record(context, failure);
}

/** Logs the rejection of a promise that nobody awaits: `work().catch(logCatch('Unable to work'))`. */
export const logCatch =
  (context: string) =>
  (failure: unknown): void =>
    logError(context, failure);
