import { BAD_TOKEN_STATUS } from '../protocol';

/** What the clients of the backend need to know about the signed-in user. */
export interface SessionSource {
  userId(): string | undefined;
  idToken(forceRefresh: boolean): Promise<string | undefined>;
}

let session: SessionSource = { userId: () => undefined, idToken: async () => undefined };

export function setSession(source: SessionSource): void {
  session = source;
}

export const sessionUserId = (): string | undefined => session.userId();

/** The user has signed out, so the work they started must not go on in another account. */
export class UserChangedError extends Error {
  override readonly name = 'UserChangedError';
}

/** Returns a check that throws if the user has signed out or changed since. */
export function onlyAsThisUser(): () => void {
  const user = sessionUserId();
  return () => {
    if (sessionUserId() !== user) throw new UserChangedError('The user who started this has signed out.');
  };
}

/** An expired token is renewed first. */
export const sessionToken = (): Promise<string | undefined> => session.idToken(false);

/** Sends the request with the user's token. If the server refuses it, retries once with a new token. */
export async function authorizedFetch(
  url: string,
  init: Omit<RequestInit, 'headers'> & { headers?: Record<string, string> } = {},
): Promise<Response> {
  const send = (token: string | undefined) =>
    fetch(url, {
      ...init,
      headers: { ...init.headers, ...(token ? { authorization: `Bearer ${token}` } : {}) },
    });
  const token = await sessionToken();
  const response = await send(token);
  return response.status === BAD_TOKEN_STATUS && token ? send(await session.idToken(true)) : response;
}
