import { appInfo } from '../device/appInfo';
import { expectOk } from '../backend/expectOk';

/** Posts one record as JSON to the operator's collector. Without an address nothing leaves the device. */
export async function sendTelemetry(
  address: string | undefined,
  kind: string,
  fields: object,
): Promise<void> {
  if (!address) return;
  const body = JSON.stringify({ kind, time: new Date().toISOString(), app: appInfo, ...fields });
  expectOk(await fetch(address, { method: 'POST', headers: { 'content-type': 'application/json' }, body }));
}

/** Anything can be thrown; a collector gets the same three fields for all of it. */
export function describeFailure(failure: unknown): { name: string; message: string; stack?: string } {
  if (failure instanceof Error) return { name: failure.name, message: failure.message, stack: failure.stack };
  const hasMessage = typeof failure === 'object' && failure !== null && 'message' in failure;
  return { name: 'Error', message: String(hasMessage ? failure.message : failure) };
}
