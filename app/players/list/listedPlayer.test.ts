import { expect, test } from 'vitest';

import { formationByName, makeDefaultPlayer, squadPosition } from '../../game/tables';
import { candidatesFor } from './listedPlayer';

const player = (id: string) => ({ ...makeDefaultPlayer(id), id, position: 'ST' });
const formation = formationByName('433');
const striker = formation.cards.findIndex(({ pos }) => pos === 'ST');
const member = player('member');

test.each([true, false])(
  'a player who is already in the squad is not offered (counter model: %s)',
  (newChemistry) => {
    const candidates = candidatesFor({
      currentPlayers: [{ player: member, position: 'ST', squadPosition: squadPosition(striker) }],
      squadPosition: squadPosition(striker),
      formation,
      newChemistry,
    });
    expect(candidates([member, player('new')]).map(({ id }) => id)).toEqual(['new']);
  },
);
