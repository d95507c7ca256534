/*
 * Checks the two stages of a deletion: `deleteUser` hides a user at once, and the generator
 * returned by `deletions(db).work()` then removes the rows in batches. The tests act through the
 * API as the users, and read the tables directly to see what the API no longer shows. The job
 * runner of the shared server is closed, so the rows stay until a test steps through the generator
 * itself or starts a second server on the same data folder.
 */
import { expect, test } from 'vitest';

import { UNREAD_ACTIVITY_COUNT, USER_ACTIVITY_QUERY } from '../../app/api/documents/activity.ts';
import { CREATE_CONVERSATION, USER_CONVERSATIONS_QUERY } from '../../app/api/documents/chat.ts';
import {
  PLAYER_COMMENT,
  PLAYER_COMMENTS_QUERY,
  POST_COMMENTS_QUERY,
  SQUAD_COMMENT,
} from '../../app/api/documents/comments.ts';
import {
  PLAYER_RECENT_POSTS,
  RECOMMENDED_POSTS_V2,
  USER_LIKES_AND_COMMENTS,
  USER_POSTS,
} from '../../app/api/documents/feed.ts';
import { LIKE_PLAYER, PLAYER_VERSIONS_BY_ID_QUERY } from '../../app/api/documents/players.ts';
import { FOLLOWERS_QUERY, LIKED_LIST_QUERY } from '../../app/api/documents/relations.ts';
import { FUSE_SEARCH_USERS_QUERY, SEARCH_TAGS_QUERY } from '../../app/api/documents/search.ts';
import { LIKE_SQUAD, RECENT_SQUADS_QUERY, SQUADS_DETAILS_QUERY } from '../../app/api/documents/squads.ts';
import { USER_DETAILS_BY_ID_QUERY } from '../../app/api/documents/users.ts';
import { MINUTE } from '../base/durations.ts';
import { startServer } from '../startServer.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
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
  saveEmptySquad,
} from '../testing/socialActs.ts';
import { TEST_PASSWORD } from '../testing/testServer.ts';
import { deletions } from './deletions.ts';
import { deleteUser } from './users.ts';

const server = await serverForEachTest();
const { db, clock } = server.services;
// Stops the background job, so that the tests see which rows are left.
server.services.jobRunner.close();

// Compares everything that Ada can see before the leaver exists with what she sees after the
// deletion, once before the first batch and again after each one.
test('a deleted user disappears from all lists and counts at once, before the rows are deleted', async () => {
  // At the start of a minute, so that no ranks are updated during the test.
  clock.set(Math.ceil(clock.now() / MINUTE) * MINUTE);
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  // The elements are awaited from left to right, so the post exists before the squad and the squad
  // before the card.
  const [postId, squadId, card] = [
    await post(ada, 'Mine', { tags: ['mine'] }),
    await saveEmptySquad(ada, 'Eleven'),
    addCard(server, { id: '7' }),
  ];
  // Ben's like and comment are the counterpart to the leaver's: they refer to the same post and
  // must survive the deletion.
  await like(ben, postId);
  await comment(ben, postId, 'Nice');
  // Takes the leaver as a parameter, because the first call is made before that user exists. The
  // answers contain lists, counts and a search for the leaver's name, so a row that is hidden in
  // one place but still counted in another makes the comparison fail.
  const whatAdaSees = async (leaver: { id: string }) => [
    await profileAsSeenBy(ada, ada),
    await profileAsSeenBy(ada, ben),
    await ada.ask(USER_DETAILS_BY_ID_QUERY, { id: leaver.id }),
    await postAsSeenBy(ada, postId),
    await ada.ask(LIKED_LIST_QUERY, { id: postId }),
    await ada.ask(POST_COMMENTS_QUERY, { postId }),
    await ada.ask(SQUADS_DETAILS_QUERY, { id: squadId }),
    await ada.ask(RECENT_SQUADS_QUERY, {}),
    await ada.ask(PLAYER_VERSIONS_BY_ID_QUERY, card),
    await ada.ask(PLAYER_COMMENTS_QUERY, card),
    await ada.ask(PLAYER_RECENT_POSTS, card),
    await ada.ask(FOLLOWERS_QUERY, { id: ada.id }),
    await ada.ask(USER_CONVERSATIONS_QUERY),
    await ada.ask(USER_ACTIVITY_QUERY, { created }),
    await ada.ask(UNREAD_ACTIVITY_COUNT),
    await ada.ask(RECOMMENDED_POSTS_V2),
    await ada.ask(USER_POSTS, { userId: leaver.id }),
    await ada.ask(USER_LIKES_AND_COMMENTS, { userId: leaver.id }),
    await ada.ask(USER_LIKES_AND_COMMENTS, { userId: ada.id }),
    await ada.ask(SEARCH_TAGS_QUERY, { text: '' }),
    await ada.ask(FUSE_SEARCH_USERS_QUERY, { text: 'leaver' }),
  ];
  // An id that belongs to nobody gives the answers that a deleted user must give later: the two
  // must not be distinguishable.
  const before = await whatAdaSees({ id: 'nobody' });

  const [leaver] = await addUsers(server, 'leaver');
  await Promise.all([follow(ada, leaver), follow(leaver, ada), follow(leaver, ben)]);
  await like(leaver, postId);
  // The innermost call runs first: the leaver comments on Ada's post, Ada replies to that comment,
  // and the leaver likes her reply. Ada's reply thus hangs below a comment that will be deleted,
  // and has to vanish with it.
  await like(leaver, await comment(ada, await comment(leaver, postId, 'Root'), 'Reply'));
  const hisPost = await post(leaver, '#bye', { tags: ['bye'], players: [{ id: '7', season: card.season }] });
  const onHisPost = await comment(ada, hisPost, 'Stay!');
  await Promise.all([like(ada, hisPost), like(leaver, onHisPost)]);
  // The squad is the leaver's but the comment is Ada's, so this row can be found through its squad
  // and not through its author.
  await ada.ask(SQUAD_COMMENT, { squadId: await saveEmptySquad(leaver, 'Gone'), text: 'Nice' });
  await leaver.ask(LIKE_SQUAD, { squadId });
  await leaver.ask(SQUAD_COMMENT, { squadId, text: 'Nice' });
  await leaver.ask(LIKE_PLAYER, { ...card, created });
  await leaver.ask(PLAYER_COMMENT, { ...card, text: 'Quick' });
  await ada.ask(CREATE_CONVERSATION, { users: [leaver.id], text: 'Hello' });
  await leaver.ask(CREATE_CONVERSATION, { users: [ada.id], text: 'Hello' });
  // Proves that the acts above were counted, as otherwise the comparison could succeed without
  // them. The five likes are Ben's and the leaver's on the post, and the leaver's on the reply, on
  // the comment 'Stay!' and on the squad.
  expect(await profileAsSeenBy(ada, ada)).toMatchObject({ likesCount: 5, followersCount: 1 });

  deleteUser(db, leaver.id);

  // Calling a generator function runs none of its body, so no row has been deleted when the loop
  // makes its first comparison.
  const rest = deletions(db).work();
  let batches = 0;
  // `next()` deletes one batch and stops at the `yield`, after which everything is compared again.
  // `++batches` is at least 1 and therefore true, so the loop ends when the generator is done.
  do expect(await whatAdaSees(leaver)).toEqual(before);
  while (!rest.next().done && ++batches);
  // With few batches, the half-deleted states between them would hardly be tested.
  expect(batches).toBeGreaterThan(5);
  // Three comments had the text 'Nice'. The one left is Ben's, as the other two were written by
  // the leaver or on the leaver's squad.
  expect(db.all('SELECT text FROM posts')).toEqual([{ text: 'Mine' }, { text: 'Nice' }]);
  expect(db.all('SELECT userId FROM likes')).toEqual([{ userId: ben.id }]);
  expect(db.all('SELECT userId FROM activity')).toEqual([{ userId: ben.id }, { userId: ben.id }]);
});

// Deleting the posts adds them to the queue in turn. If the job took the oldest entries first, it
// would stay with the user until all 500 posts were waiting.
test('the queue stays short, however much a user has posted', async () => {
  const mia = await server.addUser();
  // Writes the posts straight into the table, with the ids 'post 1' to 'post 500', which is much
  // faster than 500 requests.
  db.run(
    `WITH RECURSIVE count (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM count WHERE n < 500)
     INSERT INTO posts (id, kind, authorId, text, created) SELECT 'post ' || n, 'post', :mia, '', 0 FROM count`,
    { mia: mia.id },
  );
  deleteUser(db, mia.id);
  // The queue is measured at each `yield`. One statement deletes at most 10 rows, so 500 posts
  // give at least 50 measurements.
  for (const _ of deletions(db).work())
    expect(db.all('SELECT id FROM deletion_queue').length).toBeLessThan(100);
  expect(db.all('SELECT id FROM posts')).toEqual([]);
});

// The background job does not run here, so the name and the address must become free without
// waiting for the rows to be deleted.
test('a deleted account cannot sign in, and its name and email address are free at once', async () => {
  const mia = await server.addUser('verified', 'mia');
  await post(mia, 'Bye');
  await mia.call('/records/remove', { path: `users/${mia.id}` });
  const credential = { kind: 'email', email: mia.email!, password: TEST_PASSWORD } as const;
  await expect(server.stranger.call('/auth/sign-in', { credential })).rejects.toMatchObject({
    code: 'auth/user-not-found',
  });
  // A session from before the deletion must not outlive the account either.
  await expect(mia.renewToken()).rejects.toMatchObject({ code: 'auth/account-gone' });
  expect(await server.addUser('verified', 'mia')).toMatchObject({ email: mia.email, username: 'mia' });
});

/**
 * Posts and queue entries are read together, because a deletion is complete when both are gone.
 */
const leftBehind = () => db.all('SELECT id FROM posts UNION ALL SELECT id FROM deletion_queue');

test('a server that was stopped during a deletion continues it at the next start', async () => {
  const mia = await server.addUser();
  await post(mia, 'Bye');
  deleteUser(db, mia.id);
  // The two rows are the post and the queue entry of its author: `deleteUser` has left the rest of
  // the work to the job.
  expect(leftBehind()).toHaveLength(2);
  const { dataFolder } = server.services;
  // Port 0 lets the system choose a free port, as the first server is still running. That server's
  // job runner is closed, so the work has to be done by this one.
  const next = await startServer({ port: 0, dataFolder, seed: false, log: () => {} });
  // The job works in the background, so its end has to be polled for. The query uses the first
  // server's connection to the same data.
  await expect.poll(leftBehind).toEqual([]);
  await next.close();
});
