import { BAD_TOKEN_STATUS } from '../protocol';

/** What the clients of the backend need to know of whoever is signed in. */
export interface SessionSource {
  userId(): string | undefined;
  idToken(forceRefresh: boolean): Promise<string | undefined>;
}

let session: SessionSource = { userId: () => undefined, idToken: async () => undefined };

export function setSession(source: SessionSource): void {
  session = source;
}

export const sessionUserId = (): string | undefined => session.userId();

/** Nobody else may go on with his work. */
export class UserChangedError extends Error {
  override readonly name = 'UserChangedError';
}

/** Answers a check that fails as soon as somebody else is signed in, or nobody. */
export function onlyAsThisUser(): () => void {
  const user = sessionUserId();
  return () => {
    if (sessionUserId() !== user) throw new UserChangedError('Whoever asked for this has signed out.');
  };
}

/** Renewed first if it has run out. */
export const sessionToken = (): Promise<string | undefined> => session.idToken(false);

/** Sends the request with the user's token, and once more with a new token if that one is refused. */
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
