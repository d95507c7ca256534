import { expect, test } from 'vitest';

import { bestMatches, searchKey } from './textSearch.ts';

const names = [
  'Dario Barmacci',
  'Søren Bjørklund',
  'Marco Ros',
  'Enzo Rosvaux',
  'Mateo Zamarós',
  "N'Do Ba-Lité",
];

test.each([
  ['', names],
  ['ros', ['Marco Ros', 'Enzo Rosvaux', 'Mateo Zamarós']],
  ['  BJORK soren', ['Søren Bjørklund']],
  ['ndo ba lite', ["N'Do Ba-Lité"]],
  ['bramacci', ['Dario Barmacci']],
  ['rosvox', []],
  ['rosvau enzzo', ['Enzo Rosvaux']],
  ['marc', ['Marco Ros']],
  ['rus', []],
  ['%', []],
])('"%s" finds %j', (text, expected) => {
  expect(bestMatches(names, text, searchKey)).toEqual(expected);
});

test('only the start of a very long text is searched for', () => {
  expect(bestMatches(names, `${'enzo '.repeat(20_000)}nobody`, searchKey)).toEqual(['Enzo Rosvaux']);
});
