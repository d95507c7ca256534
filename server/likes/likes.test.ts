/*
 * Tests likes of posts, squads and cards through the requests of the app. The likeables give each
 * kind the same three functions, to toggle a like, read the item and list later likers, so one
 * test body serves all of them. Two more tests cover a post with very many likers and the answer
 * to a like.
 */
import { expect, test } from 'vitest';

import { LIKE_PLAYER, PLAYER_VERSIONS_BY_ID_QUERY } from '../../app/api/documents/players.ts';
import {
  LIKED_LIST_QUERY,
  PLAYER_LIKED_LIST_QUERY,
  SQUAD_LIKED_LIST_QUERY,
} from '../../app/api/documents/relations.ts';
import { LIKE_SQUAD, SQUADS_DETAILS_QUERY } from '../../app/api/documents/squads.ts';
import { MINUTE } from '../base/durations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import {
  addCard,
  addUsers,
  created,
  follow,
  idsOf,
  like,
  post,
  postAsSeenBy,
  profileAsSeenBy,
  saveEmptySquad,
} from '../testing/socialActs.ts';
import type { TestUser } from '../testing/TestUser.ts';
import { createUser } from '../users/users.ts';

const server = await serverForEachTest();

/**
 * Skips the highest ranked liker and returns the next two.
 */
const secondAndThird = { first: 2, offset: 1 };

/** Each function creates something that can be liked and belongs to the owner. */
const likeables = {
  async post(owner: TestUser) {
    // This calls the imported post and not the method around it, because the name of a method is
    // no variable in its own body.
    const id = await post(owner, 'Look');
    return {
      toggle: async (user: TestUser) => (await like(user, id)).like,
      read: (user: TestUser) => postAsSeenBy(user, id),
      likers: async () => (await owner.ask(LIKED_LIST_QUERY, { id, ...secondAndThird })).post,
    };
  },
  async squad(owner: TestUser) {
    const id = await saveEmptySquad(owner, 'Eleven');
    return {
      toggle: async (user: TestUser) => (await user.ask(LIKE_SQUAD, { squadId: id })).like,
      read: async (user: TestUser) => (await user.ask(SQUADS_DETAILS_QUERY, { id })).squad[0],
      likers: async () => (await owner.ask(SQUAD_LIKED_LIST_QUERY, { id, ...secondAndThird })).squad,
    };
  },
  async card(owner: TestUser) {
    const card = addCard(server, { id: '7', ownerId: owner.id });
    const variables = { id: card.playerId, season: card.season, ...secondAndThird };
    return {
      toggle: async (user: TestUser) => (await user.ask(LIKE_PLAYER, { ...card, created })).likePlayer,
      read: async (user: TestUser) => (await user.ask(PLAYER_VERSIONS_BY_ID_QUERY, card)).players[0],
      likers: async () => (await owner.ask(PLAYER_LIKED_LIST_QUERY, variables)).player,
    };
  },
};

test.each(Object.entries(likeables))(
  'a like of a %s toggles, and counts for its owner',
  async (_kind, make) => {
    const [owner, fan] = await addUsers(server, 'owner', 'fan');
    const { toggle, read } = await make(owner);

    expect(await toggle(fan)).toBe(true);
    expect(await read(fan)).toMatchObject({ likesCount: 1, meLikes: true });
    // The count is the same for both users, but meLikes depends on who asks.
    expect(await read(owner)).toMatchObject({ likesCount: 1, meLikes: false });
    // The owner's own like brings the item to 2 likes, while the owner's profile stays at the 1
    // from the fan.
    await toggle(owner);
    expect(await profileAsSeenBy(fan, owner)).toMatchObject({ likesCount: 1, monthlyNodeRank: 1 });

    // Without the fan's like, the item keeps the owner's own one, but the profile falls to 0 and
    // loses its rank.
    expect(await toggle(fan)).toBe(false);
    expect(await read(fan)).toMatchObject({ likesCount: 1, meLikes: false });
    expect(await profileAsSeenBy(fan, owner)).toMatchObject({ likesCount: 0, monthlyNodeRank: 0 });
  },
);

test.each(Object.entries(likeables))('the likers of a %s are sorted by rank', async (_kind, make) => {
  const [me, ...likers] = await addUsers(server, 'me', 'plain', 'good', 'best');
  const [plain, good, best] = likers;
  const { toggle, read, likers: laterLikers } = await make(me);
  for (const liker of likers) await toggle(liker);
  // The likes received decide the order: best gets two, good gets one and plain none.
  for (const author of [good, best, best]) await like(me, await post(author, 'Mine'));
  // Best isn't followed, so it must be missing from friendLikes although it ranks first among the
  // likers.
  await Promise.all([follow(me, plain), follow(me, good)]);
  server.services.clock.advance(MINUTE);

  const seen = await read(me);
  expect(idsOf(seen?.topUserLikes)).toEqual([best.id, good.id]);
  expect(idsOf(seen?.friendLikes)).toEqual([good.id, plain.id]);
  // The list of three is best, good, plain, and the offset of 1 leaves the last two.
  expect(idsOf((await laterLikers())[0]?.topUserLikes)).toEqual([good.id, plain.id]);
});

test('friends are also found among very many likers', async () => {
  const [me, plain, best, idle] = await addUsers(server, 'me', 'plain', 'best', 'idle');
  const postId = await post(me, 'Famous');
  // Idle is followed but doesn't like the post, so it must not be found.
  for (const friend of [plain, best, idle]) await follow(me, friend);
  await Promise.all([like(plain, postId), like(best, postId)]);
  // This single like puts best ahead of plain in the expected order.
  await like(me, await post(best, 'Mine'));
  // The fans' likes are inserted directly, without the mutation. With plain and best the post has
  // 102 likers, which is beyond the 100 from which friendLikes begins with the followed users.
  for (let fan = 0; fan < 100; fan++) {
    createUser(server.services, { id: `fan-${fan}`, username: `fan${fan}` });
    server.services.db.insert('likes', { subject: postId, userId: `fan-${fan}`, created: 0 });
  }
  server.services.clock.advance(MINUTE);
  expect(idsOf((await postAsSeenBy(me, postId))?.friendLikes)).toEqual([best.id, plain.id]);
});

test('liking a post returns its author, text and picture', async () => {
  const [ada, fan] = await addUsers(server, 'ada', 'fan');
  expect(await like(fan, await post(ada, 'Look'))).toEqual({
    like: true,
    myUsername: 'fan',
    postAuthor: ada.id,
    text: 'Look',
    postImage: `${server.url}/pictures/small.jpg`,
  });
  await expect(like(fan, 'unknown')).rejects.toThrow('no such post');
});
