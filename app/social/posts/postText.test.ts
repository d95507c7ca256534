import { expect, test } from 'vitest';

import {
  commentsString,
  featuresString,
  likedByString,
  playerDetailsFromFeaturesString,
  unmarkName,
} from './postLines';
import { addMentioned, addTag, parseText, removeConsecutiveNewlines, TextMode, textMode } from './postText';
import { splitIntoLinks } from './textLinks';

test.each([
  ['#one, @two!', ['one'], ['two']],
  ['#tag!x #tag', ['tag', 'tag'], []],
  ['#a#b ##x ab@cd!ef', ['a', 'b', 'x'], ['cd']],
  ['# @, #', [], []],
  ['(#who(se)ball) "@ben" #)', ['who(se)ball'], ['ben']],
  ["#Müller's-⚽\tx\r\n@Иван", ["Müller's-⚽\tx\r"], ['Иван']],
])('%j holds the tags %j and mentions %j', (text, tags, mentionedUsers) => {
  expect(parseText(text)).toEqual({ tags, mentionedUsers });
});

test.each([
  ['go #', TextMode.Tag, ''],
  ['go @', TextMode.None, ''],
  ['#a@jo', TextMode.Profile, 'jo'],
  ['@jo#a.b', TextMode.Tag, 'a.b'],
  ['#foo bar', TextMode.None, ''],
  ['#foo\n', TextMode.None, ''],
])('at the end of %j the mode is %d with the query %j', (text, mode, query) => {
  expect(textMode(text)).toEqual({ mode, query });
});

test('a suggestion completes the word at the last marker', () => {
  expect(addTag('#a I love #fo', { text: 'football' })).toBe('#a I love #football ');
  expect(addMentioned('hi @j there', { username: 'jo' })).toBe('hi @jo ');
  expect(addTag('plain', { text: 'football' })).toBe('plain');
});

test('at most one empty line stays', () => {
  expect(removeConsecutiveNewlines('a\n\n\n\nb\n\n\nc\n\nd\ne')).toBe('a\n\nb\n\nc\n\nd\ne');
});

test.each([
  [[], [], 3, ''],
  [[], ['u1', 'u2'], 7, 'Liked by @@@u1, @@@u2 and 5 more'],
  [['f1'], ['f1', 'u2'], 2, 'Liked by @@@f1, @@@u2'],
  [['f1', 'f2'], ['u1'], 3, 'Liked by @@@f1, @@@f2 and 1 more'],
  [['f1'], [], 0, 'Liked by @@@f1'],
])('friends %j and top likers %j of %d likes read %j', (friends, top, count, line) => {
  expect(likedByString(friends, top, count)).toBe(line);
});

const linksIn = (text: string) =>
  splitIntoLinks(text).flatMap(({ kind, text }) => (kind === 'plain' ? [] : [`${kind} ${text}`]));

test.each([
  ['see https://a.example/x#top, www.b.example.', ['url https://a.example/x#top', 'url www.b.example']],
  ["#Müller's-⚽! @Иван_1's", ["hashtag #Müller's-⚽", 'mention @Иван_1']],
  [likedByString(['-dash'], ['@at'], 9), ['name @@@-dash', 'name @@@@at']],
  [commentsString([{ author: { username: 'é1' }, text: '@jo # @' }]), ['name @@@é1', 'mention @jo']],
])('%j has the links %j, and loses no character', (text, links) => {
  expect(linksIn(text)).toEqual(links);
  expect(
    splitIntoLinks(text)
      .map((piece) => piece.text)
      .join(''),
  ).toBe(text);
});

test('tagged players are read back unchanged, whatever their names contain', () => {
  const players = [
    { id: '7', season: '25', shortname: "O'Dell, Jr. 2_0" },
    { id: 'a-1', season: 'KOVIRA24', shortname: 'van Ørsted' },
  ];
  const names = splitIntoLinks(featuresString(players)).filter((piece) => piece.kind === 'name');
  expect(names.map(({ text }) => playerDetailsFromFeaturesString(unmarkName(text)))).toEqual(players);
});
