/*
 * Checks what blocking and reporting change for the caller and for others. Each test creates its
 * users on the shared server, lets one of them block or report, and then reads the lists, the
 * stored reports, the emails or the pushes. Several tests also read as an uninvolved user or after
 * unblocking, to show that content is hidden for one viewer and not deleted.
 */
import { expect, test } from 'vitest';

import { UNREAD_ACTIVITY_COUNT } from '../../app/api/documents/activity.ts';
import { CREATE_CONVERSATION, USER_CONVERSATIONS_QUERY } from '../../app/api/documents/chat.ts';
import { POST_COMMENTS_QUERY } from '../../app/api/documents/comments.ts';
import * as feeds from '../../app/api/documents/feed.ts';
import {
  BLOCK_USER,
  BLOCKED_USERS,
  REPORT_POST,
  REPORT_USER,
  UNBLOCK_USER,
} from '../../app/api/documents/relations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import {
  addCard,
  addUsers,
  comment,
  follow,
  idsOf,
  like,
  post,
  postAsSeenBy,
  pushesTo,
  textsOf,
} from '../testing/socialActs.ts';

const server = await serverForEachTest();

/**
 * Serves as the answer part of a report wherever a test doesn't care about its reason.
 */
const spam = { reason: 'spam', details: 'N/A' };

// Blocking hides everything by the author and reporting a post hides that post, so nothing is left
// in either case. Reporting a user hides no posts, so the one post remains.
test.each([
  ['block', 0],
  ['report post', 0],
  ['report user', 1],
])('after "%s" every list of the caller holds %i posts', async (way, left) => {
  const [me, pest, other] = await addUsers(server, 'me', 'pest', 'other');
  const card = addCard(server, { id: '7' });
  // This single post qualifies for all eight lists: through its author, its tag, its player, the
  // follows and the like of the third user. A list that ignored the block would therefore return 1
  // instead of 0.
  const id = await post(pest, 'Buy coins', { tags: ['coins'], players: [{ id: '7', season: '25' }] });
  await Promise.all([follow(me, pest), follow(other, pest), like(other, id)]);
  const variables = { ...card, tag: 'coins', userId: pest.id };
  // Returns one length for each query, in the order of the queries, so a failure shows by its
  // position which list is wrong.
  const lengths = async (user: typeof me) => {
    const answers = await Promise.all([
      user.ask(feeds.USER_FEED_QUERY),
      user.ask(feeds.RECOMMENDED_POSTS_V1),
      user.ask(feeds.RECOMMENDED_POSTS_V2),
      user.ask(feeds.FEED_BY_TAG_QUERY, variables),
      user.ask(feeds.USER_POSTS, variables),
      user.ask(feeds.PLAYER_BEST_POSTS, variables),
      user.ask(feeds.PLAYER_RECENT_POSTS, variables),
      user.ask(feeds.USER_LIKES_AND_COMMENTS, { userId: other.id }),
    ]);
    return answers.map(({ posts }) => posts.length);
  };

  if (way === 'block') await me.ask(BLOCK_USER, { userId: pest.id });
  if (way === 'report post') await me.ask(REPORT_POST, { id, ...spam });
  if (way === 'report user') await me.ask(REPORT_USER, { id: pest.id, ...spam });

  expect(await lengths(me)).toEqual(Array(8).fill(left));
  // The third user has neither blocked nor reported anyone and must still find the post
  // everywhere.
  expect(await lengths(other)).toEqual(Array(8).fill(1));
});

// Covers the three kinds of report: on a post, on a comment and on a user.
test('a report is stored with its reason, and the desk shows it with a link to the post', async () => {
  const [me, pest] = await addUsers(server, 'me', 'pest');
  const id = await post(pest, 'Hm');
  const commentId = await comment(pest, id, 'Rude');
  await me.ask(REPORT_POST, { id, reason: 'other', details: 'Stolen design' });
  expect(server.services.db.all('SELECT * FROM reports')).toMatchObject([
    { userId: me.id, subject: id, reason: 'other', details: 'Stolen design' },
  ]);
  await me.ask(REPORT_POST, { id: commentId, ...spam });
  await me.ask(REPORT_USER, { id: pest.id, ...spam });
  // The newest email comes first, so the expected order is the reverse of the reports. The
  // comment's link leads to the post it was written on, and a report of a user has no link. The
  // last pattern needs the flag `s` because name, text and details are on separate lines.
  expect(server.services.emails.latest()).toMatchObject([
    { subject: 'Report of a user: spam', text: expect.stringContaining(pest.email!), linkPath: null },
    { subject: 'Report of a comment: spam', linkPath: `/?postId=${id}` },
    { text: expect.stringMatching(/pest.*Hm.*Stolen design/s), linkPath: `/?postId=${id}` },
  ]);
});

// A reported post disappears from the caller's lists, but an author must not lose sight of their
// own.
test('users can report their own post, and still see it', async () => {
  const me = await server.addUser();
  const id = await post(me, 'Mine');
  await me.ask(REPORT_POST, { id, ...spam });
  expect(idsOf((await me.ask(feeds.USER_POSTS, { userId: me.id })).posts)).toEqual([id]);
});

test('the comments of a blocked user are hidden until the user is unblocked', async () => {
  const [me, pest] = await addUsers(server, 'me', 'pest');
  const postId = await post(me, 'Mine');
  // The inner call makes a root comment by the caller, and the blocked user replies to it. With
  // the comment on the next line, there is one hidden row on each level.
  await comment(pest, await comment(me, postId, 'Root'), 'Rude reply');
  await comment(pest, postId, 'Rude');
  const comments = async () => (await me.ask(POST_COMMENTS_QUERY, { postId })).comments;

  expect(await me.ask(BLOCK_USER, { userId: pest.id })).toEqual({ blockUser: pest.id });
  expect(idsOf((await me.ask(BLOCKED_USERS, { first: 20, offset: 0 })).user?.blockedUsers)).toEqual([
    pest.id,
  ]);
  // The count has to agree with the list: the hidden reply is neither among `lastComments` nor
  // counted.
  expect(await comments()).toMatchObject([{ text: 'Root', commentsCount: 0, lastComments: [] }]);
  expect(textsOf((await postAsSeenBy(me, postId))!.lastComments)).toEqual(['Root']);

  expect(await me.ask(UNBLOCK_USER, { userId: pest.id })).toEqual({ unblockUser: pest.id });
  expect((await me.ask(BLOCKED_USERS)).user?.blockedUsers).toEqual([]);
  // Both comments are back and the root counts its reply again, so blocking has deleted nothing.
  expect(await comments()).toMatchObject([{ text: 'Root', commentsCount: 1 }, { text: 'Rude' }]);
});

// Tries a like, a mention, a post to followers and a new conversation.
test('a blocked user cannot reach the other user by push, activity or chat', async () => {
  const [me, pest] = await addUsers(server, 'me', 'pest');
  const postId = await post(me, 'Mine');
  // They follow each other before the block. Without that, the post to followers would have no
  // reason to reach the caller, and the test would prove nothing about it.
  await Promise.all([follow(me, pest), follow(pest, me)]);
  await me.ask(BLOCK_USER, { userId: pest.id });
  // Fetched before the four attempts and compared after them, so the list has to fill while they
  // are made.
  const pushes = pushesTo(server, me);

  await like(pest, postId);
  await post(pest, 'Hey @me', { mentionedUsers: ['me'] });
  await post(pest, 'For my followers');
  await expect(pest.ask(CREATE_CONVERSATION, { users: [me.id], text: 'Hey' })).rejects.toThrow(
    'cannot write',
  );

  expect(pushes).toEqual([]);
  // The count is zero even though the blocked user's follow was made before the block.
  expect(await me.ask(UNREAD_ACTIVITY_COUNT)).toEqual({ unreadCount: 0 });
  expect(await me.ask(USER_CONVERSATIONS_QUERY)).toEqual({ conversations: [] });
  await expect(me.ask(BLOCK_USER, { userId: me.id })).rejects.toThrow('yourself');
});
