import { expect, test } from 'vitest';

import { COMMENT } from '../../app/api/documents/comments.ts';
import * as feeds from '../../app/api/documents/feed.ts';
import { DELETE_POST, SHARE_PLAYER_POST_V5 } from '../../app/api/documents/posts.ts';
import { MINUTE } from '../base/durations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import {
  addCard,
  addUsers,
  comment,
  created,
  follow,
  idsOf,
  like,
  post,
  textsOf,
} from '../testing/socialActs.ts';
import type { TestUser } from '../testing/TestUser.ts';

const server = await serverForEachTest();
const { clock, db } = server.services;

async function postInTurn(authors: TestUser[]): Promise<string[]> {
  const ids: string[] = [];
  for (const [index, author] of authors.entries()) ids.push(await post(author, String(index)));
  return ids;
}

test('the following feed pages through the posts of followed users, newest first', async () => {
  const [me, ada, ben, stranger] = await addUsers(server, 'me', 'ada', 'ben', 'stranger');
  await Promise.all([follow(me, ada), follow(me, ben)]);
  const [first] = await postInTurn([ada, ben, stranger, ada, me, ben]);
  await comment(ada, first!, 'Not a post');
  const cases = [
    [{}, ['5', '3', '1', '0']],
    [{ first: 3, offset: 0 }, ['5', '3', '1']],
    [{ first: 3, offset: 3 }, ['0']],
    [{ first: 0 }, []],
    [{ first: -1, offset: -1 }, []],
  ] as const;
  for (const [paging, expected] of cases) {
    expect(textsOf((await me.ask(feeds.USER_FEED_QUERY, paging)).posts)).toEqual(expected);
  }
});

test('a tag feed has posts only, whatever the case of the tag', async () => {
  const ada = await server.addUser();
  const postId = await post(ada, 'Old', { tags: ['Derby'] });
  await post(ada, 'Other', { tags: ['derbyday'] });
  await post(ada, 'New', { tags: ['derby'] });
  await ada.ask(COMMENT, { postId, text: '#derby', tags: ['derby'] });
  expect(textsOf((await ada.ask(feeds.FEED_BY_TAG_QUERY, { tag: 'DERBY' })).posts)).toEqual(['New', 'Old']);
});

test('the list and the grid show the same posts of a user, and the same likes and comments', async () => {
  const [me, ada] = await addUsers(server, 'me', 'ada');
  const ids = await postInTurn([ada, ada, ada, ada]);
  const [both, commented, liked, untouched] = ids;
  const actions = [
    () => comment(me, both!, 'One'),
    () => like(me, liked!),
    () => comment(me, commented!, 'Two'),
    () => comment(me, commented!, 'Three'),
    () => like(me, both!),
    async () => like(me, await comment(ada, untouched!, 'A liked comment is no liked post')),
  ];
  for (const act of actions) {
    clock.advance(1000);
    await act();
  }

  for (const document of [feeds.USER_POSTS, feeds.USER_POSTS_GRID]) {
    expect(idsOf((await me.ask(document, { userId: ada.id })).posts)).toEqual(ids.toReversed());
  }
  for (const document of [feeds.USER_LIKES_AND_COMMENTS, feeds.USER_LIKES_AND_COMMENTS_GRID]) {
    expect(idsOf((await ada.ask(document, { userId: me.id })).posts)).toEqual([both, commented, liked]);
  }
});

test("a card's posts are those that tag or share it in its season, by likes or by time", async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  const card = addCard(server, { id: '7' });
  addCard(server, { id: '7', season: '24' });
  const tagging = await post(ada, '', { players: [{ id: '7', season: '25' }] });
  const sharing = (await ada.ask(SHARE_PLAYER_POST_V5, { ...card, created })).post.id;
  await post(ada, '', { players: [{ id: '7', season: '24' }] });
  await like(ben, tagging);

  for (const [document, expected] of [
    [feeds.PLAYER_BEST_POSTS, [tagging, sharing]],
    [feeds.PLAYER_BEST_POSTS_GRID, [tagging, sharing]],
    [feeds.PLAYER_RECENT_POSTS, [sharing, tagging]],
    [feeds.PLAYER_RECENT_POSTS_GRID, [sharing, tagging]],
  ] as const) {
    expect(idsOf((await ben.ask(document, card)).posts)).toEqual(expected);
  }
});

test.each([
  ['older', feeds.RECOMMENDED_POSTS_V1],
  ['newer', feeds.RECOMMENDED_POSTS_V2],
])(
  'the %s recommended feed favours likes, and its order is stable between pages',
  async (_name, document) => {
    const [me, ada] = await addUsers(server, 'me', 'ada');
    const ids = await postInTurn([ada, ada, ada, ada, ada]);
    const pageAt = async (offset: number) => textsOf((await me.ask(document, { first: 2, offset })).posts);
    expect(await pageAt(0)).toEqual(['4', '3']);

    await like(me, ids[0]!);
    await ada.ask(DELETE_POST, { postId: ids[4]! });
    expect(await pageAt(1)).toEqual(['0', '2']);
    await like(me, ids[1]!);
    await post(ada, 'late');
    expect(await pageAt(3)).toEqual(['1', 'late']);
    expect(await pageAt(5)).toEqual([]);

    expect(await pageAt(0)).toEqual(['1', '0']);
    await post(me, 'mine');
    expect(await pageAt(0)).toEqual(['mine', '1']);
    clock.advance(11 * MINUTE);
    expect(await pageAt(0)).toEqual(['1', '0']);
  },
);

test('impressions add up, and posts that the user has seen for long come after new ones', async () => {
  const [me, ada] = await addUsers(server, 'me', 'ada');
  const [old, glanced, studied] = await postInTurn([ada, ada, ada]);
  const data = [
    { id: studied!, spentTime: 1000 },
    { id: glanced!, spentTime: 0 },
    { id: 'deleted', spentTime: 5 },
  ];
  await me.ask(feeds.ADD_IMPRESSIONS, { data });
  await me.ask(feeds.ADD_IMPRESSIONS, { data });
  expect(db.all('SELECT spentTime FROM impressions ORDER BY 1')).toMatchObject([
    { spentTime: 0 },
    { spentTime: 2000 },
  ]);
  expect(idsOf((await me.ask(feeds.RECOMMENDED_POSTS_V2)).posts)).toEqual([glanced, old, studied]);
  expect(idsOf((await me.ask(feeds.RECOMMENDED_POSTS_V1)).posts)).toEqual([studied, glanced, old]);
});

test('unseen posts are searched only among the hottest ones', async () => {
  const [me, ada] = await addUsers(server, 'me', 'ada');
  const [forgotten] = await postInTurn([ada]);
  db.run(
    `WITH RECURSIVE count (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM count WHERE n < 2001)
     INSERT INTO posts (id, kind, authorId, text, created) SELECT n, 'post', :ada, '', :now + n FROM count`,
    { ada: ada.id, now: clock.now() },
  );
  db.run("INSERT INTO impressions SELECT :me, id, 2000 FROM posts WHERE text = ''", { me: me.id });
  const firstPost = async () => idsOf((await me.ask(feeds.RECOMMENDED_POSTS_V2, { first: 1 })).posts);
  expect(await firstPost()).toEqual(['2001']);
  db.run("DELETE FROM posts WHERE id = '2001'");
  expect(await firstPost()).toEqual([forgotten]);
});
