import { expect, test } from 'vitest';

import { ProfilesViewMode } from '../game/enums';
import { makeFantasySquadSearchVariables, makeUserSearchVariables } from './searchVariables';

test.each([
  ['ab', ''],
  [' abc', ' abc'],
])('fantasy squads are searched for "%s" with "%s"', (text, sent) => {
  expect(makeFantasySquadSearchVariables({ text })).toEqual({ text: sent, first: 15, offset: 0 });
});

test.each([
  [ProfilesViewMode.Weekly, 'weeklyNodeRank'],
  [ProfilesViewMode.EventMode, 'nodeRank'],
  [undefined, 'nodeRank'],
])('accounts in mode %s are ranked by %s', (mode, rank) => {
  expect(makeUserSearchVariables({ text: ' ann ', first: 0, mode, club: '7' })).toEqual({
    text: 'ann',
    first: 30,
    offset: 0,
    club: '7',
    filter: { [`${rank}_gt`]: 0 },
    orderBy: [`${rank}_desc`],
  });
});
