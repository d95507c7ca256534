import { expect, test } from 'vitest';

import { setUpDates } from '../../i18n/dates';
import { infoTiles, type UserFacts } from './infoTiles';

setUpDates('en');

const stranger: UserFacts = {
  currentUser: false,
  inAppRank: 113,
  quizBestScore: 0,
  club: null,
  clubDetails: null,
  nation: null,
  created: { __typename: '_Neo4jDateTime', formatted: '2024-05-31T23:30:00Z' },
};

test.each<[string, Partial<UserFacts>, unknown[]]>([
  ['a stranger without facts', {}, []],
  ['oneself without facts', { currentUser: true }, ['Select a club', 'Select a nation']],
  ['the lowest rank', { inAppRank: 112 }, ['Bronze 3']],
  ['a missing rank', { inAppRank: null }, ['Bronze 3']],
  ['an unknown club and nation', { club: '9', nation: '99999' }, ['', 'Select a nation']],
  [
    'everything',
    {
      inAppRank: 15,
      quizBestScore: 1040,
      club: '9',
      clubDetails: { __typename: 'Club', name: 'Rovers' },
      nation: '18',
    },
    ['Top 15', 1040, 'Rovers', 'France'],
  ],
])('the tiles of %s', (_, facts, texts) => {
  expect(infoTiles({ ...stranger, ...facts }, '25').map(({ text }) => text)).toEqual([...texts, 'May 2024']);
});
