import { expect, test } from 'vitest';

import { COMMENT } from '../../app/api/documents/comments.ts';
import { USER_POSTS_GRID } from '../../app/api/documents/feed.ts';
import { DELETE_POST, SHARE_PLAYER_POST_V5, SHARE_SQUAD_POST_V4 } from '../../app/api/documents/posts.ts';
import { SEARCH_TAGS_QUERY } from '../../app/api/documents/search.ts';
import { DELETE_SQUAD } from '../../app/api/documents/squads.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import type { TestUser } from '../testing/TestUser.ts';
import {
  addCard,
  addUsers,
  comment,
  created,
  follow,
  like,
  post,
  postAsSeenBy,
  profileAsSeenBy,
  pushesTo,
  saveEmptySquad,
} from '../testing/socialActs.ts';

const server = await serverForEachTest();
const { db, clock } = server.services;

test("a new post has its pictures, the existing players and the server's time", async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  for (const id of ['7', '9']) addCard(server, { id, shortname: `Number ${id}` });
  const before = clock.now();
  const id = await post(ada, 'Far\n\n\n\napart', {
    width: 800,
    height: 600,
    carousel: [`${server.url}/files/second`, 'https://elsewhere.example/third'],
    players: ['9', 'unknown', '7', '9'].map((id) => ({ id, season: '25' })),
    assets: ['unknown', 'unknown'],
    templateId: '',
  });

  const seen = await postAsSeenBy(ben, id);
  expect(seen).toMatchObject({
    text: 'Far\n\napart',
    author: { id: ada.id, currentUser: false },
    myPost: false,
    content: {
      contentType: 'image',
      url: `${server.url}/pictures/large.jpg`,
      carousel: [`${server.url}/files/second`, 'https://elsewhere.example/third'],
      width: 800,
      squad: null,
    },
    players: [{ shortname: 'Number 9' }, { shortname: 'Number 7' }],
  });
  expect(seen?.content?.id).not.toBe(id);
  expect(Date.parse(seen!.created.formatted)).toBeGreaterThanOrEqual(before);
  expect(await postAsSeenBy(ada, id)).toMatchObject({ myPost: true });
  await expect(post(ada, 'x'.repeat(3001))).rejects.toThrow('3000');
});

test('a repeated request returns the first result, and nobody is notified twice', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  await follow(ben, ada);
  const [toBen, squadId] = [pushesTo(server, ben), await saveEmptySquad(ada, 'Eleven')];
  const share = (user: TestUser, key: string) =>
    user.ask(SHARE_SQUAD_POST_V4, { squadId, created }, { idempotencyKey: key });
  const shared = await share(ada, 'one');
  expect(await share(ada, 'one')).toEqual(shared);
  expect(toBen).toHaveLength(1);
  for (const other of [await share(ada, 'two'), await share(ben, 'one')]) expect(other).not.toEqual(shared);

  const hi = `createCommentV2(postId: "${shared.post.id}", text: "Hi") { id }`;
  const { data } = await ada.send<Record<'one' | 'two', object>, {}>(`mutation { one: ${hi} two: ${hi} }`);
  expect(data!.one).not.toEqual(data!.two);
});

test('followers are notified of posts and shares, a mentioned follower only once', async () => {
  const [ada, fan, friend, stranger] = await addUsers(server, 'ada', 'fan', 'friend', 'stranger');
  await Promise.all([follow(fan, ada), follow(friend, ada)]);
  const [toFan, toFriend, toStranger] = [fan, friend, stranger].map((user) => pushesTo(server, user));
  const [card, squadId] = [addCard(server, { id: '7' }), await saveEmptySquad(ada, 'Eleven')];

  const postId = await post(ada, "Hi @friend's", { mentionedUsers: ["friend's", 'Friend)', 'nobody'] });
  expect(toFriend).toMatchObject([{ notification: { title: '@ada mentioned you' }, data: { postId } }]);
  const squadPost = (await ada.ask(SHARE_SQUAD_POST_V4, { squadId, created })).post.id;
  const playerPost = (await ada.ask(SHARE_PLAYER_POST_V5, { ...card, created })).post.id;

  expect(toFan!.map((push) => push.data)).toMatchObject([
    { type: 'post', postId, image: '/pictures/small.jpg' },
    { type: 'shareSquad', postId: squadPost },
    { type: 'sharePlayer', postId: playerPost },
  ]);
  expect(toStranger).toEqual([]);
  expect(await postAsSeenBy(fan, playerPost)).toMatchObject({
    content: { contentType: 'player', player: { id: '7', season: '25' } },
    players: [],
  });
  expect((await postAsSeenBy(fan, squadPost))?.content?.squad?.name).toBe('Eleven');

  await ada.ask(DELETE_SQUAD, { squadId });
  expect((await postAsSeenBy(fan, squadPost))?.content).toMatchObject({ contentType: 'squad', squad: null });
  await expect(ada.ask(SHARE_SQUAD_POST_V4, { squadId, created })).rejects.toThrow('no such squad');
});

test('tags are counted regardless of case, and sorted by order, then by count', async () => {
  const ada = await server.addUser();
  await post(ada, '', { tags: ['Goal', 'goal', 'owngoal', 'save'] });
  const postId = await post(ada, '', { tags: ['OwnGoal'] });
  // A tag's feed shows no comments, so they neither raise nor lower its count.
  const aside = { postId, text: 'Aside', tags: ['goal', 'goalless'] };
  await ada.ask(COMMENT, aside);
  await ada.ask(DELETE_POST, { postId: (await ada.ask(COMMENT, aside)).createComment.id });
  db.run(`INSERT INTO tags (text, "order") VALUES ('goalfest', 1)`);
  expect((await ada.ask(SEARCH_TAGS_QUERY, { text: 'GOAL' })).tags).toEqual([
    { text: 'goalfest', count: 0, order: 1 },
    { text: 'owngoal', count: 2, order: 0 },
    { text: 'goal', count: 1, order: 0 },
  ]);
});

test('only its author can delete a post, with its comments, likes and counts', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  addCard(server, { id: '7' });
  const postId = await post(ada, 'Oops', { players: [{ id: '7', season: '25' }] });
  const commentId = await comment(ben, postId, 'Ha');
  await Promise.all([like(ben, postId), like(ada, commentId)]);
  const postsCount = () => db.get<{ postsCount: number }>('SELECT postsCount FROM players')?.postsCount;
  expect(postsCount()).toBe(1);

  await expect(ben.ask(DELETE_POST, { postId })).rejects.toThrow('Only the author');
  expect(await ada.ask(DELETE_POST, { postId })).toEqual({ deletePost: postId });
  // The user deletes it again on another device, which still shows it.
  expect(await ada.ask(DELETE_POST, { postId })).toEqual({ deletePost: postId });

  expect(await postAsSeenBy(ben, commentId)).toBeUndefined();
  expect(await ben.ask(USER_POSTS_GRID, { userId: ada.id })).toEqual({ posts: [] });
  for (const user of [ada, ben]) expect(await profileAsSeenBy(ben, user)).toMatchObject({ likesCount: 0 });
  expect(postsCount()).toBe(0);
});
