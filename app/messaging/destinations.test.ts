/*
 * Checks which screen each kind of notification or link opens, as a pair of route name and
 * parameters. The tables also cover custom notifications that must throw instead of opening a
 * broken screen.
 */
import { expect, test } from 'vitest';

import { linkDestination, notificationDestination } from './destinations';

/**
 * The literal 2 pins the value of `CommentsHeaderType.Large`.
 */
const comments = ['comments', { postId: 'p', header: 2 }];
const squad = ['squad', { squad: { id: 's' } }];
const player = ['playerDetails', { fullname: '', id: '7', season: '25', platform: 'pc' }];

// An empty conversation id falls back to the list of conversations. The type `constructor` would
// find an inherited member on a plain object, so that row proves that the lookup ignores such
// names.
test.each([
  [{ type: 'like', postId: 'p' }, comments],
  [{ type: 'squad', squadId: 's' }, squad],
  [{ type: 'playerComment', playerId: '7', season: '25' }, player],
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
])('a notification with %j', (data, destination) => {
  expect(notificationDestination(data, 'pc')).toEqual(destination);
});

// In order: broken JSON, two values that parse but are no record, no screen, no parameters, a
// missing nested field, and a null that counts as missing.
test.each([
  { screen: 'tagFeed', params: '{"tag":' },
  { screen: 'tagFeed', params: 'null' },
  { screen: 'tagFeed', params: '["totw"]' },
  { params: '{}' },
  { screen: 'tagFeed' },
  { screen: 'playerComments', params: '{"player":{"id":"7"}}' },
  { screen: 'squadComments', params: '{"squadId":null}' },
])('a custom notification with %j is refused', (data) => {
  expect(() => notificationDestination({ type: 'custom', ...data }, 'pc')).toThrow();
});

// The last of two equal keys wins, a squad goes before a post, and a link without a known id opens
// nothing.
test.each([
  ['kovira://?postId=old&postId=p#top', comments],
  ['kovira://?postId=p&squadId=s', squad],
  ['kovira://?season=25&playerId=7', player],
  ['kovira://?email=anna@example.com', undefined],
])('the link %s', (url, destination) => {
  expect(linkDestination(url, 'pc')).toEqual(destination);
});
