import { expect, test } from 'vitest';

import type { MessageList } from '../../api/generated/chatFragments';
import { messageLinks } from './messageLinks';
import { chatRows, convertPosts, withLatest } from './messages';
import { interlocutorOf } from './participants';

/** A message, written `id` hours after a local midnight. */
const message = (id: number, author = 'ben', content: object | null = null) =>
  ({
    id: String(id),
    text: '',
    messageAuthor: { id: author, username: author },
    created: { formatted: new Date(2025, 0, 1, id).toISOString() },
    content,
  }) as MessageList;

test('videos are left out, and only a message with content has a picture', () => {
  const posts = [
    message(3, 'ben', { contentType: 'video', url: 'clip.mp4' }),
    message(2, 'ben', { contentType: 'squad', url: 'squad.jpg' }),
    message(1),
  ];
  expect(convertPosts(posts).map(({ _id, image }) => [_id, image])).toEqual([
    ['2', 'squad.jpg'],
    ['1', ''],
  ]);
});

test('rows run from the oldest down; another author or another day ends a run', () => {
  const posts = [message(26, 'me'), message(25), message(23), message(22)];
  const rows = chatRows(convertPosts(posts), 'me');
  expect(rows.map((row) => [row.message._id, row.own, row.startsDay, row.endsRun])).toEqual([
    ['22', false, true, false],
    ['23', false, false, true],
    ['25', false, true, true],
    ['26', true, false, true],
  ]);
});

test.each([
  ['keeps the older ones', [3, 2, 1], [4, 3], [4, 3, 2, 1]],
  ['that comes late loses none', [4, 3, 2], [3, 2], [4, 3, 2]],
  ['leaves no gap', [2, 1], [9, 8], [9, 8]],
])('the newest page %s', (_, held, latest, expected) => {
  const list = (ids: number[]) => ids.map((id) => message(id));
  expect(withLatest(list(held), list(latest))).toEqual(list(expected));
});

const squad = { contentType: 'squad', squad: { id: 's' } };
const player = { id: 'p', fullname: 'Rui', season: '24' };
const profile = (username: string) => ['userByNameProfile', { username }];

test.each([
  ['a squad', squad, [profile('ben'), ['squad', { squad: { id: 's' } }]]],
  [
    'a player',
    { contentType: 'player', player },
    [profile('ben'), ['playerDetails', { ...player, platform: 'pc' }]],
  ],
  [
    'a post of a squad',
    { contentType: 'repost', repost: { author: { username: 'eva' }, content: squad } },
    [profile('eva'), ['squad', { squad: { id: 's' } }]],
  ],
  ['a deleted squad', { ...squad, squad: null }, [profile('ben')]],
  ['a deleted post', { contentType: 'repost', repost: null }, []],
])('where the picture of %s leads', (_, content, destinations) => {
  const links = messageLinks(message(1, 'ben', content), 'pc');
  expect(links.map(({ destination }) => destination)).toMatchObject(destinations);
});

const me = { id: 'me', username: 'ana', name: null };

test.each([
  ['the other by name', [me, { id: 'b', username: 'ben', name: 'Ben Roe' }], 'Ben Roe'],
  ['the other by user name', [{ id: 'b', username: 'ben', name: null }, me], 'ben'],
  ['the user if there is nobody else', [me], 'ana'],
])('a conversation is named after %s', (_, participants, title) => {
  expect(interlocutorOf({ participants } as never, 'me').title).toBe(title);
});
