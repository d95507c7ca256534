import { expect, test } from 'vitest';

import { formationByName, makeDefaultPlayer, squadPosition } from '../../game/tables';
import { candidatesFor } from './listedPlayer';

const player = (id: string, position: string, ...others: string[]) => ({
  ...makeDefaultPlayer(id),
  id,
  position,
  altPositions: others.map((other) => ({ __typename: 'Position' as const, id: other })),
});
const formation = formationByName('433');
const striker = formation.cards.findIndex(({ pos }) => pos === 'ST');
const member = player('member', 'ST');

test.each([true, false])(
  'nobody is offered who is in the squad already (counter model: %s)',
  (newChemistry) => {
    const candidates = candidatesFor({
      currentPlayers: [{ player: member, position: 'ST', squadPosition: squadPosition(striker) }],
      squadPosition: squadPosition(striker),
      formation,
      newChemistry,
    });
    expect(candidates([member, player('new', 'ST')]).map(({ id }) => id)).toEqual(['new']);
  },
);

test.each([
  ['who plays there anyway', player('a', 'ST', 'CF'), undefined],
  ['who can play there', player('b', 'CF', 'ST'), { position: 'ST', price: 2000 }],
  ['who cannot play there', player('c', 'GK'), undefined],
])('a fantasy squad is told the price of the new position of one %s', (_, candidate, positionChange) => {
  const slot = { currentPlayers: [], squadPosition: squadPosition(striker), formation, newChemistry: true };
  const positionOf = (more: object) => candidatesFor({ ...slot, ...more })([candidate])[0]!.positionChange;
  expect(positionOf({ positionChangePrice: 2000 })).toEqual(positionChange);
  expect(positionOf({})).toBeUndefined();
});
