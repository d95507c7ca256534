import { addresses } from './addresses';
import type { Calls, RefusalBody } from './protocol';
import { withinTime } from './withinTime';

const ANSWER_TIME_LIMIT = 15_000;

export const NO_ANSWER = 'auth/network-request-failed';

/** The server said no, or said nothing. */
export class BackendError extends Error {
  override readonly name = 'BackendError';
  readonly code: RefusalBody['code'] | typeof NO_ANSWER;

  constructor(code: BackendError['code'], message: string) {
    super(message);
    this.code = code;
  }
}

export const hasCode = (error: unknown, code: BackendError['code']) =>
  error instanceof BackendError && error.code === code;

/** One request to the account, record and link services. Whatever goes wrong is a `BackendError`. */
export async function serverCall<Path extends keyof Calls>(
  path: Path,
  body: Calls[Path]['takes'],
  token?: string,
): Promise<Calls[Path]['answers']> {
  try {
    // A server that takes the request and never answers would keep the splash up for ever.
    return await withinTime(ANSWER_TIME_LIMIT, async (signal) => {
      const response = await fetch(addresses.server + path, {
        method: 'POST',
        headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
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
