import type { ErrorCode } from './protocol';
import { BackendError } from './serverCall';

const codes: Partial<Record<number, ErrorCode>> = { 413: 'too-large', 507: 'quota-exceeded' };

/** The body of an answer with an error status is an error page, never what was asked for. */
export function expectOk(response: Response): Response {
  if (response.ok) return response;
  const { status } = response;
  throw new BackendError(codes[status] ?? 'unavailable', `The server answered with status ${status}`);
}
