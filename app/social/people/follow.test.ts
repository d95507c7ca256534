/*
 * Runs the follow mutation through the app's API client against a test server and checks what the
 * client's cache then holds. Before each test, two users are added, the first one's token and id
 * go into the root store, and the client is set up, so a test can take the instance and send
 * requests at once. One test looks at the counts, the other at the feed.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { serverForEachTest } from '../../../server/testing/serverForEachTest';
import * as acts from '../../../server/testing/socialActs';
import type { TestUser } from '../../../server/testing/TestUser';
import { ApiClient } from '../../api/ApiClient';
import { USER_FEED_QUERY } from '../../api/documents/feed';
import { FOLLOW } from '../../api/documents/relations';
import { USER_DETAILS_BY_ID_QUERY as query } from '../../api/documents/users';
import { setRootStore } from '../../core/rootStore';
import { followingRequest } from '../posts/feedRequests';
import { makeFollowMutationOptions } from './follow';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);

let me: TestUser;
let ben: TestUser;

beforeEach(async () => {
  [me, ben] = await acts.addUsers(server, 'ana', 'ben');
  // `makeFollowMutationOptions` takes `me` from `safeUid`, so this must be the id of the added
  // user for the optimistic count to reach the right record.
  setRootStore({ auth: { version: '1', token: me.token, safeUid: me.id } } as never);
  ApiClient.setUp({ refreshToken: async () => '' });
});

test("following and unfollowing change both users' counts by one, at once and after the response", async () => {
  const client = ApiClient.getInstance();
  // Both users must be in the cache first, or `shown` would find no data to read.
  for (const { id } of [me, ben]) await client.query({ query, variables: { id } });
  // With `optimistic`, the read includes the changes of a mutation that is still running.
  const shown = (id: string) => client.cache.readQuery({ query, variables: { id }, optimistic: true })!.user!;

  for (const count of [1, 0]) {
    const expected = [
      { followersCount: 0, followingCount: count },
      { followersCount: count, followingCount: 0, meFollowingUser: count === 1 },
    ];
    // Not awaited, so the next check sees the optimistic result. The user is read anew in each
    // round: the flag is false before the first and true before the second, which makes the second
    // an unfollow.
    const sent = client.mutate({ mutation: FOLLOW, ...makeFollowMutationOptions(shown(ben.id)) });
    expect([shown(me.id), shown(ben.id)]).toMatchObject(expected);
    await sent;
    // The same numbers must hold after the response. Counting the change twice would give 2 here.
    expect([shown(me.id), shown(ben.id)]).toMatchObject(expected);
  }
});

test('a follow brings the posts of that user into the feed on screen, which keeps its length', async () => {
  const client = ApiClient.getInstance();
  await me.ask(FOLLOW, { userId: ben.id, created: '' });
  // Seven posts are more than the first page, which ends at "3".
  for (let number = 1; number <= 7; number++) await acts.post(ben, `${number}`);
  const screen = client
    .watchQuery({ ...followingRequest(), fetchPolicy: 'cache-and-network', context: { listPath: 'posts' } })
    .subscribe({});
  onTestFinished(() => screen.unsubscribe());
  const texts = () => acts.textsOf(client.readQuery(followingRequest())?.posts ?? []);
  await expect.poll(texts).toEqual(['7', '6', '5', '4', '3']);
  // The feed after the user has scrolled to the second page.
  client.writeQuery({ ...followingRequest(), data: await me.ask(USER_FEED_QUERY, { first: 6, offset: 0 }) });

  const [cem] = await acts.addUsers(server, 'cem');
  await acts.post(cem, 'New');
  const { data } = await client.query({ query, variables: { id: cem.id } });
  await client.mutate({ mutation: FOLLOW, ...makeFollowMutationOptions(data!.user!) });
  // The list had six posts, "7" to "2". The new one pushes "2" out, and the length stays six.
  // Polling is needed because the mutation's promise doesn't wait for the refetched feed.
  await expect.poll(texts).toEqual(['New', '7', '6', '5', '4', '3']);
});
