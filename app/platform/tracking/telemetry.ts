import { appInfo } from '../device/appInfo';
import { expectOk } from '../backend/expectOk';

/** Posts a record as JSON to the operator's collector. Without a URL nothing leaves the device. */
export async function sendTelemetry(url: string | undefined, kind: string, fields: object): Promise<void> {
  if (!url) return;
  const body = JSON.stringify({ kind, time: new Date().toISOString(), app: appInfo, ...fields });
  expectOk(await fetch(url, { method: 'POST', headers: { 'content-type': 'application/json' }, body }));
}

/** Returns the same three fields for whatever was thrown, even if it is no `Error`. */
export function describeFailure(failure: unknown): { name: string; message: string; stack?: string } {
  if (failure instanceof Error) return { name: failure.name, message: failure.message, stack: failure.stack };
  const hasMessage = typeof failure === 'object' && failure !== null && 'message' in failure;
  return { name: 'Error', message: String(hasMessage ? failure.message : failure) };
}
