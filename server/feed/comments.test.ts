import { expect, test } from 'vitest';

import * as documents from '../../app/api/documents/comments.ts';
import { PLAYER_VERSIONS_BY_ID_QUERY } from '../../app/api/documents/players.ts';
import { DELETE_POST } from '../../app/api/documents/posts.ts';
import { DELETE_SQUAD, SQUADS_DETAILS_QUERY } from '../../app/api/documents/squads.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import {
  addCard,
  addUsers,
  comment,
  post,
  postAsSeenBy,
  saveEmptySquad,
  textsOf,
} from '../testing/socialActs.ts';

const server = await serverForEachTest();

test('comments page from the oldest, replies from the newest, and each page is oldest first', async () => {
  const ada = await server.addUser();
  const postId = await post(ada, 'Topic');
  const rootId = await comment(ada, postId, 'A');
  for (const text of ['B', 'C']) await comment(ada, postId, text);
  for (const text of ['1', '2', '3', '4', '5']) await comment(ada, rootId, text);
  const pageOf = async (id: string, first: number, offset: number) =>
    (await ada.ask(documents.POST_COMMENTS_QUERY, { postId: id, first, offset })).comments;

  expect(await pageOf(postId, 2, 0)).toMatchObject([
    { text: 'A', commentsCount: 5, myPost: true, lastComments: [{ text: '5' }, { text: '4' }] },
    { text: 'B', commentsCount: 0, lastComments: [] },
  ]);
  expect(textsOf(await pageOf(postId, 2, 2))).toEqual(['C']);
  expect(textsOf(await pageOf(rootId, 2, 2))).toEqual(['2', '3']);
  expect(textsOf(await pageOf(rootId, 2, 4))).toEqual(['1']);
  expect(await pageOf('unknown', 2, 0)).toEqual([]);
  expect(await postAsSeenBy(ada, postId)).toMatchObject({
    commentsCount: 8,
    lastComments: [{ text: 'C' }, { text: 'B' }],
  });
});

test('a reply to a reply joins its thread, and the thread is deleted with its first comment', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  const postId = await post(ada, 'Topic');
  const rootId = await comment(ben, postId, 'Root');
  await comment(ben, await comment(ada, rootId, 'Reply'), 'Answer');
  const { comments } = await ada.ask(documents.POST_COMMENTS_QUERY, { postId: rootId });
  expect(textsOf(comments)).toEqual(['Reply', 'Answer']);

  await expect(ada.ask(DELETE_POST, { postId: rootId })).rejects.toThrow('Only the author');
  await ben.ask(DELETE_POST, { postId: rootId });
  expect(await postAsSeenBy(ada, postId)).toMatchObject({ commentsCount: 0, lastComments: [] });
});

test('a comment has 1 to 280 characters and an existing post, squad or player', async () => {
  const ada = await server.addUser();
  const postId = await post(ada, 'Topic');
  await comment(ada, postId, 'x'.repeat(280));
  await expect(comment(ada, postId, 'x'.repeat(281))).rejects.toThrow('280');
  await expect(comment(ada, postId, ' \n')).rejects.toThrow('needs some text');
  await expect(comment(ada, 'unknown', 'Hi')).rejects.toThrow('no such post');
  await expect(
    ada.ask(documents.PLAYER_COMMENT, { playerId: '1', season: '25', text: 'Hi' }),
  ).rejects.toThrow('no such player');
});

test('a card has its own comments in each season, and counts the replies too', async () => {
  const ada = await server.addUser();
  const [card, older] = [addCard(server, { id: '7' }), addCard(server, { id: '7', season: '24' })];
  const { createPlayerComment } = await ada.ask(documents.PLAYER_COMMENT, { ...card, text: 'Quick' });
  await comment(ada, createPlayerComment.id, 'Very');

  expect((await ada.ask(documents.PLAYER_COMMENTS_QUERY, card)).comments).toMatchObject([
    { text: 'Quick', commentsCount: 1 },
  ]);
  expect((await ada.ask(PLAYER_VERSIONS_BY_ID_QUERY, card)).players).toMatchObject([
    { commentsCount: 2, comments: [{ text: 'Quick' }] },
  ]);
  expect((await ada.ask(documents.PLAYER_COMMENTS_QUERY, older)).comments).toEqual([]);
});

test("a squad's comments are counted, and deleted with the squad", async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  const squadId = await saveEmptySquad(ada, 'Eleven');
  const { createSquadComment } = await ben.ask(documents.SQUAD_COMMENT, { squadId, text: 'Solid' });
  const replyId = await comment(ada, createSquadComment.id, 'Thanks');
  expect(textsOf((await ben.ask(documents.SQUAD_COMMENTS_QUERY, { squadId })).comments)).toEqual(['Solid']);
  expect((await ben.ask(SQUADS_DETAILS_QUERY, { id: squadId })).squad).toMatchObject([
    { commentsCount: 2, comments: [{ text: 'Solid' }] },
  ]);

  await ada.ask(DELETE_SQUAD, { squadId });
  expect(await postAsSeenBy(ada, replyId)).toBeUndefined();
});
