/*
 * Exercises chats through the GraphQL API, with several users asking the same server. Most tests
 * let one user write and then compare what the other members, or an outsider, can read. They cover
 * finding or creating a chat, paging, unread counts, pushes, the kinds of content that can be
 * sent, and refusals. Messages are stored as posts, so the last test also tries the operations for
 * likes, comments and feeds on them.
 */
import { expect, test } from 'vitest';

import * as chat from '../../app/api/documents/chat.ts';
import { COMMENT, POST_COMMENTS_QUERY } from '../../app/api/documents/comments.ts';
import {
  RECOMMENDED_POSTS_V2,
  USER_LIKES_AND_COMMENTS,
  USER_POSTS_GRID,
} from '../../app/api/documents/feed.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import {
  addCard,
  addUsers,
  comment,
  idsOf,
  like,
  post,
  postAsSeenBy,
  pushesTo,
  saveEmptySquad,
  textsOf,
} from '../testing/socialActs.ts';
import type { TestUser } from '../testing/TestUser.ts';

const server = await serverForEachTest();

/**
 * Sends through `createConversation`, which reuses the chat of the same members if there is one. A
 * second call therefore adds a message to that chat, and both calls return the same conversation
 * id.
 */
async function write(sender: TestUser, receiver: { id: string }, text: string) {
  return (await sender.ask(chat.CREATE_CONVERSATION, { users: [receiver.id], text })).createConversation;
}

test('two users have one chat, and its messages can be paged, newest first', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  const withBen = async () =>
    (await ada.ask(chat.CONVERSATION_WITH_USER_QUERY, { userId: ben.id })).conversation;
  // Looking up the chat with a user must not create it.
  expect(await withBen()).toBeNull();

  const { id: conversationId, participants } = await write(ada, ben, 'One');
  expect(participants).toHaveLength(2);
  expect(participants.find((member) => member.currentUser)?.id).toBe(ada.id);
  // Ben names Ada where Ada named Ben, but the sorted member list is the same, so no second chat
  // appears.
  expect((await write(ben, ada, 'Two')).id).toBe(conversationId);
  const { sendMessage } = await ada.ask(chat.SEND_MESSAGE, { conversationId, text: 'Three' });
  expect(sendMessage).toMatchObject({ messageAuthor: { id: ada.id }, content: null });
  expect(await withBen()).toMatchObject({
    lastMessage: sendMessage,
    lastMessageTimestamp: sendMessage.created,
  });

  // Newest first, the messages are Three, Two, One. An offset of 1 skips Three, and the page of 2
  // holds the rest.
  const { messages } = await ben.ask(chat.CONVERSATION_MESSAGES_UPDATE, {
    conversationId,
    first: 2,
    offset: 1,
  });
  expect(textsOf(messages)).toEqual(['Two', 'One']);
});

// Ada's chat has the messages One and Three, Ben's has Two. Three is the latest, so Ada's chat
// comes first although Ben's began later. The total for `me` is 2 + 1 = 3, and Ada's own messages
// don't count as unread for her.
test('chats are sorted by their latest message and count unread messages for each member', async () => {
  const [me, ada, ben] = await addUsers(server, 'me', 'ada', 'ben');
  const withAda = await write(ada, me, 'One');
  const withBen = await write(ben, me, 'Two');
  await write(ada, me, 'Three');
  expect((await me.ask(chat.USER_CONVERSATIONS_QUERY)).conversations).toMatchObject([
    { id: withAda.id, unreadCount: 2 },
    { id: withBen.id, unreadCount: 1 },
  ]);
  expect(await me.ask(chat.UNREAD_COUNT)).toEqual({ unreadCount: 3 });
  expect(await ada.ask(chat.UNREAD_COUNT)).toEqual({ unreadCount: 0 });

  expect(await me.ask(chat.CHECK_MESSAGES, { conversationID: withAda.id })).toEqual({
    checkMessages: { id: withAda.id },
  });
  // Only the chat with Ada was marked as read, so 3 - 2 = 1 message of Ben's remains.
  expect(await me.ask(chat.UNREAD_COUNT)).toEqual({ unreadCount: 1 });
});

// The receivers come from the stored members of the chat. The arguments `participants` and
// `authorUsername` name Eve here to show that they neither add a receiver nor change the author in
// the push.
test('a message is pushed to the other member, whatever `participants` says', async () => {
  const [ada, ben, eve] = await addUsers(server, 'ada', 'ben', 'eve');
  const { id: conversationId } = await write(ada, ben, 'Hello');
  const [app, toAda, toEve] = [await ben.openApp(), pushesTo(server, ada), pushesTo(server, eve)];
  const postId = await post(ada, 'Look');
  await ada.ask(chat.SEND_POST, { conversationId, postId, participants: ['eve'], authorUsername: 'eve' });

  const image = `${server.url}/pictures/small.jpg`;
  expect(await app.next()).toMatchObject({
    message: { data: { type: 'message', conversationId, author: 'ada', text: 'Look', image } },
  });
  // Checked after Ben's push has arrived, so that the sending is known to have taken place. The
  // sender gets no push for her own message.
  expect([toAda, toEve]).toEqual([[], []]);
});

test('a post, a squad or a player is sent to a user or into a chat', async () => {
  const [ada, ben, author] = await addUsers(server, 'ada', 'ben', 'author');
  const contentUrl = `${server.url}/files/picture`;
  // Holds the arguments of all three kinds of content, so one object serves each of the sending
  // mutations below.
  const content = {
    postId: await post(author, 'Look'),
    squadId: await saveEmptySquad(author, 'Eleven'),
    ...addCard(server, { id: '7' }),
    contentUrl,
  };
  await ada.ask(chat.SEND_POST_TO_USER, { ...content, userId: ben.id });
  await ada.ask(chat.SEND_SQUAD_TO_USER, { ...content, userId: ben.id });
  await ada.ask(chat.SEND_PLAYER_TO_USER, { ...content, userId: ben.id });
  // `more` has to be empty: the three sends to the same user must share one chat.
  const [conversationId, ...more] = idsOf((await ben.ask(chat.USER_CONVERSATIONS_QUERY)).conversations)!;
  expect(more).toEqual([]);
  const into = { ...content, conversationId: conversationId! };
  await ben.ask(chat.SEND_POST, into);
  await ben.ask(chat.SEND_SQUAD, into);
  await ben.ask(chat.SEND_PLAYER, into);

  // The player was sent last and so comes first. A post brings its own picture, which is why its
  // `url` isn't `contentUrl`.
  const newestFirst = [
    { text: '', content: { contentType: 'player', url: contentUrl, player: { id: '7', season: '25' } } },
    { text: 'Eleven', content: { contentType: 'squad', url: contentUrl, squad: { id: content.squadId } } },
    {
      text: 'Look',
      content: {
        contentType: 'repost',
        url: `${server.url}/pictures/large.jpg`,
        repost: { author: { username: 'author' }, content: { contentType: 'image' } },
      },
    },
  ];
  const { messages } = await ada.ask(chat.CONVERSATION_MESSAGES_UPDATE, into);
  // Ada and Ben sent the same three things in the same order, so the list repeats itself.
  expect(messages).toMatchObject([...newestFirst, ...newestFirst]);
});

// The mutations find or create the chat before they check the message, so a refusal can come after
// rows were inserted. Those rows must not survive it. The cases fail at different points: blank
// text, a chat with oneself, an unknown receiver, and an unknown post.
test('a refused first message leaves no chat behind', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  await expect(write(ada, ben, ' ')).rejects.toThrow('needs some text');
  await expect(write(ada, ada, 'Me')).rejects.toThrow('someone else');
  await expect(write(ada, { id: 'nobody' }, 'Hi')).rejects.toThrow('no such user');
  await expect(ada.ask(chat.SEND_POST_TO_USER, { userId: ben.id, postId: 'gone' })).rejects.toThrow(
    'no such post',
  );
  expect(await ada.ask(chat.USER_CONVERSATIONS_QUERY)).toEqual({ conversations: [] });
});

test('a user who is not in a chat can read nothing of it', async () => {
  const [ada, ben, eve] = await addUsers(server, 'ada', 'ben', 'eve');
  const { id: conversationId, lastMessage } = await write(ada, ben, 'Secret');
  // The id of a message works wherever a post id is expected, so the post operations need the same
  // membership check as the chat ones.
  const postId = lastMessage!.id;
  const toEve = pushesTo(server, eve);
  await like(ben, postId);
  // Mentioning Eve in a comment on the message must not send her a push, as its text would tell
  // her about the chat.
  const { createComment } = await ben.ask(COMMENT, { postId, text: 'Not @eve', mentionedUsers: ['eve'] });
  expect(await postAsSeenBy(ben, postId)).toMatchObject({ text: 'Secret', likesCount: 1, commentsCount: 1 });

  expect(await eve.ask(chat.CONVERSATION_BY_ID_QUERY, { conversationId })).toEqual({ conversation: null });
  expect(await eve.ask(chat.CONVERSATION_MESSAGES_UPDATE, { conversationId })).toEqual({ messages: [] });
  expect(await eve.ask(POST_COMMENTS_QUERY, { postId })).toEqual({ comments: [] });
  for (const id of [postId, createComment.id]) expect(await postAsSeenBy(eve, id)).toBeUndefined();
  expect(toEve).toEqual([]);

  // These are functions, so that each request starts only when the loop reaches it. In the last
  // one it is Ben, a member, who tries to forward the message to Eve.
  const attempts = [
    () => like(eve, postId),
    () => comment(eve, postId, 'Hi'),
    () => eve.ask(chat.SEND_MESSAGE, { conversationId, text: 'Hi' }),
    () => eve.ask(chat.CHECK_MESSAGES, { conversationID: conversationId }),
    () => ben.ask(chat.SEND_POST_TO_USER, { userId: eve.id, postId }),
  ];
  for (const attempt of attempts)
    await expect(attempt()).rejects.toThrow(/no such|aren't part of|Only a post/);

  // Ben may read the message, but it still has to stay out of the feeds, out of Ada's grid and out
  // of the list of what he liked and commented on.
  expect(await ben.ask(RECOMMENDED_POSTS_V2)).toEqual({ posts: [] });
  expect(await ben.ask(USER_POSTS_GRID, { userId: ada.id })).toEqual({ posts: [] });
  expect(await ben.ask(USER_LIKES_AND_COMMENTS, { userId: ben.id })).toEqual({ posts: [] });
});
