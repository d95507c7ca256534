/*
 * Checks the stories' client against a real test server: which headers it sends, how it keys its
 * cache, that a refused token is not tried again, and that fixed rows are cut into pages. The
 * server address and the token are passed through stubbed environment variables, so they have to
 * be set before a query is sent.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { USER_POSTS_GRID } from '../../app/api/documents/feed';
import { CURRENT_USER_QUERY } from '../../app/api/documents/users';
import { BAD_TOKEN_STATUS } from '../../app/platform/backend/protocol';
import { serverForEachTest } from '../../server/testing/serverForEachTest';
import { MockApiClient } from './MockApiClient';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);

/**
 * Skips reading the cache, because the default client is shared by the tests and could otherwise
 * answer from an earlier one.
 */
const fetchCurrentUser = (client = MockApiClient.getInstance()) =>
  client.query({ query: CURRENT_USER_QUERY, fetchPolicy: 'network-only' });

/**
 * The client reads the token for each operation, so the shared instance picks up the new one
 * without being rebuilt.
 */
async function signIn() {
  const user = await server.addUser('verified', 'ana');
  vi.stubEnv('EXPO_PUBLIC_STORY_TOKEN', user.token);
  return user;
}

// Removes the fetch spies, so that the call count in a later test starts from zero.
afterEach(() => vi.restoreAllMocks());

test('sends the story token but no version, and caches by id', async () => {
  const { id, token } = await signIn();
  const sent = vi.spyOn(globalThis, 'fetch');
  expect((await fetchCurrentUser()).data?.user?.username).toBe('ana');
  // Apollo's HTTP link adds these two headers itself. With them set aside, the exact comparison
  // below fails on any further header, such as a version.
  const {
    accept: _accept,
    'content-type': _type,
    ...own
  } = sent.mock.calls[0]![1]!.headers as never as Record<string, string>;
  expect(own).toEqual({ authorization: `Bearer ${token}` });
  // The key is the bare id, without the type name that Apollo would put in front by default.
  expect(MockApiClient.getInstance().extract()).toHaveProperty([id, 'username'], 'ana');
});

test('does not retry with a refused token', async () => {
  vi.stubEnv('EXPO_PUBLIC_STORY_TOKEN', 'expired');
  const sent = vi.spyOn(globalThis, 'fetch');
  await expect(fetchCurrentUser()).rejects.toThrow(String(BAD_TOKEN_STATUS));
  // Exactly one call means that the refusal led to no second attempt.
  expect(sent).toHaveBeenCalledTimes(1);
});

test('fixed rows are returned page by page, and other queries still reach the server', async () => {
  await signIn();
  const posts = ['a', 'b', 'c'].map((id) => ({ __typename: 'Post', id, achievement: null, content: null }));
  const client = MockApiClient.answering({ posts });
  const page = await client.query({
    query: USER_POSTS_GRID,
    variables: { userId: 'x', offset: 1, first: 1 },
  });
  // Offset 1 and first 1 cut the three rows down to slice(1, 2), which is the post "b".
  expect(page.data?.posts).toEqual([posts[1]]);
  // The current user query asks for a field that has no fixed rows, so the same client forwards it
  // to the server.
  expect((await fetchCurrentUser(client)).data?.user?.username).toBe('ana');
});
