/*
 * Checks which screen a press opens for the data of a push, going through the lookup by type and
 * then the builder of that kind. Parameters are compared in full, so a changed default fails here
 * too.
 */
import { expect, test } from 'vitest';

import { pushKind } from './pushKinds';

const comments = ['comments', { postId: 'p', header: 2 }];

// The `@` before a username must be gone in the profile parameters. `constructor` stands for any
// unknown type and must not match an inherited member.
test.each([
  [{ type: 'like', postId: 'p' }, comments],
  [{ type: 'squad', squadId: 's' }, ['squad', { squad: { id: 's' } }]],
  [
    { type: 'playerComment', playerId: '7', season: '25' },
    ['playerDetails', { fullname: '', id: '7', season: '25', platform: 'pc' }],
  ],
  [
    { type: 'follow', executorUsername: '@anna' },
    ['userByNameProfile', { id: '', username: 'anna', queryType: 2 }],
  ],
  [
    { type: 'message', conversationId: 'c', author: 'anna' },
    ['messages', { conversation: { id: 'c', title: 'anna' } }],
  ],
  [{ type: 'message', conversationId: '' }, ['conversations']],
  [{ type: 'squadsList' }, ['squadDomain']],
  [{ type: 'custom', screen: 'tagFeed', params: '{"tag":"totw"}' }, ['tagFeed', { tag: 'totw' }]],
  [{ type: 'custom', screen: 'feedback' }, ['feedback', {}]],
  [{ type: 'constructor' }, undefined],
])('a press on a push with %j', (data, destination) => {
  // An unknown type has no kind, so the optional call gives the expected undefined.
  expect(pushKind(data)?.opens(data, 'pc')).toEqual(destination);
});
