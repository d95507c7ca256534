import type { Calls, ErrorBody } from './protocol';
import { withRetry } from './retry';
import { urls } from './urls';
import { withTimeout } from './withTimeout';

const RESPONSE_TIMEOUT = 15_000;

export const NO_ANSWER = 'auth/network-request-failed';

/** The server refused the request or didn't respond. */
export class BackendError extends Error {
  override readonly name = 'BackendError';
  readonly code: ErrorBody['code'] | typeof NO_ANSWER;

  constructor(code: BackendError['code'], message: string) {
    super(message);
    this.code = code;
  }
}

export const hasCode = (error: unknown, code: BackendError['code']) =>
  error instanceof BackendError && error.code === code;

/** Whether the server has ended the session. A retry can't bring it back. */
export const endsSession = (error: unknown): error is BackendError =>
  hasCode(error, 'auth/user-token-expired') || hasCode(error, 'auth/account-gone');

/**
 * Requests that may be sent twice: they change nothing, set the same value again, or have an idempotency key.
 */
const repeatable: (keyof Calls)[] = [
  '/auth/refresh',
  '/auth/reload',
  '/auth/change-email',
  '/auth/send-verification',
  '/auth/send-reset',
  '/auth/sign-out',
  '/records/read',
  '/records/write',
  '/records/merge',
  '/records/remove',
  '/records/swap',
  '/links/resolve',
  '/mail',
];

/** A request that fails at once may succeed the next time. After a timeout, users have waited long enough. */
const RETRY_FOR_MS = 1000;

/** Sends a request to the account, record and link services. Every failure is a `BackendError`. */
export function serverCall<Path extends keyof Calls>(
  path: Path,
  body: Calls[Path]['request'],
  token?: string,
): Promise<Calls[Path]['response']> {
  const headers = {
    'content-type': 'application/json',
    ...(token && { authorization: `Bearer ${token}` }),
  };
  return withRetry(
    RETRY_FOR_MS,
    () => send(path, body, headers),
    (failure) => repeatable.includes(path) && hasCode(failure, NO_ANSWER),
  );
}

async function send(path: string, body: unknown, headers: Record<string, string>) {
  try {
    // Without a timeout, a server that never responds would leave the splash screen up for ever.
    return await withTimeout(RESPONSE_TIMEOUT, async (signal) => {
      const response = await fetch(urls.server + path, {
        method: 'POST',
        headers,
        body: JSON.stringify(body),
        signal,
      });
      const result = await response.json();
      if (response.ok) return result;
      throw new BackendError(result.code ?? 'unavailable', result.message ?? `Status ${response.status}`);
    });
  } catch (error) {
    throw error instanceof BackendError
      ? error
      : new BackendError(NO_ANSWER, `No response to ${path}: ${error}`);
  }
}
