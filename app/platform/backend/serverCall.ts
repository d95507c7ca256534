import type { Calls, ErrorBody } from './protocol';
import { withRetry } from './retry';
import { urls } from './urls';
import { withTimeout } from './withTimeout';

const ANSWER_TIME_LIMIT = 15_000;

export const NO_ANSWER = 'auth/network-request-failed';

/** The server said no, or said nothing. */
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

/** The server's last word on a session: no later try will bring it back. */
export const endsSession = (error: unknown): error is BackendError =>
  hasCode(error, 'auth/user-token-expired') || hasCode(error, 'auth/account-gone');

/** Those that change nothing, set what the first try has set already, or are made once for each key. */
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

/** A line that broke at once may carry the next try. One that is silent has already cost enough time. */
const RETRY_FOR_MS = 1000;

/** One request to the account, record and link services. Whatever goes wrong is a `BackendError`. */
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
    // A server that takes the request and never answers would keep the splash up for ever.
    return await withTimeout(ANSWER_TIME_LIMIT, async (signal) => {
      const response = await fetch(urls.server + path, {
        method: 'POST',
        headers,
        body: JSON.stringify(body),
        signal,
      });
      const answer = await response.json();
      if (response.ok) return answer;
      throw new BackendError(answer.code ?? 'unavailable', answer.message ?? `Status ${response.status}`);
    });
  } catch (error) {
    throw error instanceof BackendError
      ? error
      : new BackendError(NO_ANSWER, `No answer to ${path}: ${error}`);
  }
}
