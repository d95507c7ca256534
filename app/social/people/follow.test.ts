import { expect, test, vi } from 'vitest';

import { serverForEachTest } from '../../../server/testing/serverForEachTest';
import { addUsers } from '../../../server/testing/socialActs';
import { ApiClient } from '../../api/ApiClient';
import { FOLLOW } from '../../api/documents/relations';
import { USER_DETAILS_BY_ID_QUERY as query } from '../../api/documents/users';
import { setRootStore } from '../../core/rootStore';
import { makeFollowMutationOptions } from './follow';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);

test("a follow and its end move his followers and one's own following by one, at once and for good", async () => {
  const [me, ben] = await addUsers(server, 'ana', 'ben');
  setRootStore({ auth: { version: '1', token: me.token, safeUid: me.id } } as never);
  ApiClient.setUp({ refreshToken: async () => '', showNotification: async () => {} });
  const client = ApiClient.getInstance();
  for (const { id } of [me, ben]) await client.query({ query, variables: { id } });
  const shown = (id: string) => client.cache.readQuery({ query, variables: { id }, optimistic: true })!.user!;

  for (const count of [1, 0]) {
    const expected = [
      { followersCount: 0, followingCount: count },
      { followersCount: count, followingCount: 0, meFollowingUser: count === 1 },
    ];
    const sent = client.mutate({
      mutation: FOLLOW,
      ...makeFollowMutationOptions(shown(ben.id)),
      awaitRefetchQueries: true,
    });
    expect([shown(me.id), shown(ben.id)]).toMatchObject(expected);
    await sent;
    expect([shown(me.id), shown(ben.id)]).toMatchObject(expected);
  }
});
