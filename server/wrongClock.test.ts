/*
 * Checks the order of posts, comments, messages and conversations when some were written while the
 * server's clock ran half an hour fast. The lists are read back with the app's own query
 * documents.
 */
import { expect, test } from 'vitest';

import * as chat from '../app/api/documents/chat.ts';
import { POST_COMMENTS_QUERY } from '../app/api/documents/comments.ts';
import { USER_POSTS } from '../app/api/documents/feed.ts';
import { MINUTE } from './base/durations.ts';
import { serverForEachTest } from './testing/serverForEachTest.ts';
import { addUsers, comment, post, textsOf } from './testing/socialActs.ts';

const server = await serverForEachTest();

test('after the clock was ahead for a while, new items still come after older ones', async () => {
  const [ada, ben, eve] = await addUsers(server, 'ada', 'ben', 'eve');
  const write = async (to: { id: string }, text: string) =>
    (await ada.ask(chat.CREATE_CONVERSATION, { users: [to.id], text })).createConversation.id;
  const postId = await post(ada, 'Zero');

  server.services.clock.advance(30 * MINUTE);
  for (const act of [() => post(ada, 'One'), () => comment(ben, postId, 'One'), () => write(ben, 'One')])
    await act();
  // From here the clock reads earlier than it did for the items called "One", so sorting by the
  // bare clock time would put "Two" before them.
  server.services.clock.advance(-30 * MINUTE);
  // A second message to the same user joins the existing conversation, so both texts are expected
  // under this one id.
  const conversationId = await write(ben, 'Two');
  await post(ada, 'Two');
  await comment(ben, postId, 'Two');
  await write(eve, 'Three');

  const page = { first: 10, offset: 0 };
  const { messages } = await ada.ask(chat.CONVERSATION_MESSAGES_UPDATE, { conversationId, ...page });
  const { conversations } = await ada.ask(chat.USER_CONVERSATIONS_QUERY);
  const { posts } = await ada.ask(USER_POSTS, { userId: ada.id, ...page });
  const { comments } = await ada.ask(POST_COMMENTS_QUERY, { postId, ...page });
  // Comments are expected oldest first, the other three lists newest first.
  expect(
    [messages, conversations.map(({ lastMessage }) => lastMessage!), posts, comments].map(textsOf),
  ).toEqual([
    ['Two', 'One'],
    ['Three', 'Two'],
    ['Two', 'One', 'Zero'],
    ['One', 'Two'],
  ]);
});
