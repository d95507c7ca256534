import { expect, test } from 'vitest';

import { linkDestination, notificationDestination } from './destinations';

const comments = { name: 'comments', params: { postId: 'p', header: 2 } };
const squad = { name: 'squad', params: { squad: { id: 's' } } };
const player = { name: 'playerDetails', params: { fullname: '', id: '7', season: '25', platform: 'pc' } };

test.each([
  [{ type: 'like', postId: 'p' }, comments],
  [{ type: 'squad', squadId: 's' }, squad],
  [{ type: 'playerComment', playerId: '7', season: '25' }, player],
  [
    { type: 'follow', executorUsername: '@anna' },
    { name: 'userByNameProfile', params: { id: '', username: 'anna', queryType: 2 } },
  ],
  [
    { type: 'message', conversationId: 'c', author: 'anna' },
    { name: 'messages', params: { conversation: { id: 'c', title: 'anna' } } },
  ],
  [{ type: 'message', conversationId: '' }, { name: 'conversations' }],
  [{ type: 'squadsList' }, { name: 'squadDomain' }],
  [
    { type: 'custom', screen: 'tagFeed', params: '{"tag":"totw"}' },
    { name: 'tagFeed', params: { tag: 'totw' } },
  ],
  [
    { type: 'custom', screen: 'feedback' },
    { name: 'feedback', params: {} },
  ],
  [{ type: 'constructor' }, undefined],
])('a notification with %j', (data, destination) => {
  expect(notificationDestination(data, 'pc')).toEqual(destination);
});

test.each([
  ['kovira://?postId=old&postId=p#top', comments],
  ['kovira://?postId=p&squadId=s', squad],
  ['kovira://?season=25&playerId=7', player],
  ['kovira://?email=anna@example.com', undefined],
])('the link %s', (url, destination) => {
  expect(linkDestination(url, 'pc')).toEqual(destination);
});
