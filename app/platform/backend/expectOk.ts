import type { ErrorCode } from './protocol';
import { BackendError } from './serverCall';

const codes: Partial<Record<number, ErrorCode>> = { 413: 'too-large', 507: 'quota-exceeded' };

/** Throws for an error status, because the body is then an error page and not the requested content. */
export function expectOk(response: Response): Response {
  if (response.ok) return response;
  const { status } = response;
  throw new BackendError(codes[status] ?? 'unavailable', `The server answered with status ${status}`);
}
