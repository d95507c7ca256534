/*
 * Checks the custom notifications that must be refused and the screens that links open. Each
 * refused row breaks one rule: readable JSON, an object at the top, a named screen, or a needed
 * parameter that is present and not null.
 */
import { expect, test } from 'vitest';

import { custom, linkDestination } from './destinations';

test.each([
  { screen: 'tagFeed', params: '{"tag":' },
  { screen: 'tagFeed', params: 'null' },
  { screen: 'tagFeed', params: '["totw"]' },
  { params: '{}' },
  { screen: 'tagFeed' },
  { screen: 'playerComments', params: '{"player":{"id":"7"}}' },
  { screen: 'squadComments', params: '{"squadId":null}' },
])('a custom notification with %j is refused', (data) => {
  expect(() => custom(data)).toThrow();
});

// The second row has both a post and a squad, and the squad must win.
test.each([
  ['kovira://?postId=old&postId=p#top', ['comments', { postId: 'p', header: 2 }]],
  ['kovira://?postId=p&squadId=s', ['squad', { squad: { id: 's' } }]],
  [
    'kovira://?season=25&playerId=7',
    ['playerDetails', { fullname: '', id: '7', season: '25', platform: 'pc' }],
  ],
  ['kovira://?email=anna@example.com', undefined],
])('the link %s', (url, destination) => {
  expect(linkDestination(url, 'pc')).toEqual(destination);
});
