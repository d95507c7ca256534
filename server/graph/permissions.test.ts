import { expect, test } from 'vitest';

import { CREATE_CONVERSATION, SEND_POST_TO_USER } from '../../app/api/documents/chat.ts';
import { PLAYER_COMMENT, SQUAD_COMMENT } from '../../app/api/documents/comments.ts';
import { LIKE_PLAYER } from '../../app/api/documents/players.ts';
import { SHARE_PLAYER_POST_V5, SHARE_SQUAD_POST_V4 } from '../../app/api/documents/posts.ts';
import { LIKE_SQUAD } from '../../app/api/documents/squads.ts';
import { UPDATE_USER_DETAILS } from '../../app/api/documents/users.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { addCard, comment, created, follow, like, post, saveEmptySquad } from '../testing/socialActs.ts';

const server = await serverForEachTest();

test.each([
  ['anonymous', 'Sign up', ['follow', 'like player']],
  ['unverified', 'Verify', ['follow', 'like player', 'edit profile']],
  ['verified', '', 'everything'],
] as const)('what is open to a user who is %s', async (kind, advice, open) => {
  const [author, user] = [await server.addUser(), await server.addUser(kind)];
  const [postId, squadId] = [await post(author, 'Look'), await saveEmptySquad(author, 'Eleven')];
  const card = addCard(server, { id: '7' });
  const text = 'Hello';
  const actions = {
    follow: () => follow(user, author),
    'like player': () => user.ask(LIKE_PLAYER, { ...card, created }),
    'edit profile': () => user.ask(UPDATE_USER_DETAILS, { platform: 'pc' }),
    post: () => post(user, text),
    'share squad': () => user.ask(SHARE_SQUAD_POST_V4, { squadId, created }),
    'share player': () => user.ask(SHARE_PLAYER_POST_V5, { ...card, created }),
    like: () => like(user, postId),
    'like squad': () => user.ask(LIKE_SQUAD, { squadId }),
    comment: () => comment(user, postId, text),
    'comment on squad': () => user.ask(SQUAD_COMMENT, { squadId, text }),
    'comment on player': () => user.ask(PLAYER_COMMENT, { ...card, text }),
    chat: () => user.ask(CREATE_CONVERSATION, { users: [author.id], text }),
    'send post': () => user.ask(SEND_POST_TO_USER, { userId: author.id, postId }),
  };

  const done: string[] = [];
  for (const [name, action] of Object.entries(actions)) {
    await action().then(
      () => done.push(name),
      (error: Error) => expect(error.message).toContain(advice),
    );
  }
  expect(done).toEqual(open === 'everything' ? Object.keys(actions) : open);
});
