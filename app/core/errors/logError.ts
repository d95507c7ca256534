import { crashLog } from '../../platform/tracking/crashLog';

export function logError(context: string, failure: unknown): void {
  // A request that nobody waits for any more has not failed.
  if (failure instanceof Error && ['AbortError', 'UserChangedError'].includes(failure.name)) return;
  crashLog.record(context, failure);
}

/** The usual end of work that nobody waits for: `work().catch(logCatch('Unable to work'))`. */
export const logCatch =
  (context: string) =>
  (failure: unknown): void =>
    logError(context, failure);
