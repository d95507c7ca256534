/*
 * Tests the merge of two devices' edits with line-ups written as short texts. `lineUp` parses a
 * text into cards, `rebaseLineUp` merges, and `write` turns the result back into a text.
 */
import { expect, test } from 'vitest';

import { boughtCard, testPlayer } from '../screen/testSquads';
import type { LineUp } from './EditedSquad';
import { rebaseLineUp } from './rebaseLineUp';

/** Such as "ada pos0 hunter, bo pos1". */
function lineUp(text: string): LineUp {
  const cards = text.split(', ').map((card) => {
    const [id, slot, chemistryStyle = 'basic'] = card.split(' ');
    return boughtCard(testPlayer(id!), slot!, { chemistryStyle });
  });
  return { cards, formation: '433', managerNation: '', managerLeague: '' };
}

/**
 * Sorting makes the order of the cards irrelevant, and the default style is left out as in the
 * inputs.
 */
const write = ({ cards }: LineUp) =>
  cards
    .map(({ player, squadPosition, chemistryStyle }) => `${player.id} ${squadPosition} ${chemistryStyle}`)
    .sort()
    .join(', ')
    .replaceAll(' basic', '');

const before = 'ada pos0, bo pos1';

// Each row holds this device's line-up, the other device's and the merged one. When both fill
// `pos2`, the card placed here keeps it and the other goes to the first free slot, `pos3`.
test.each([
  [
    'each adds a player',
    'ada pos0, bo pos1, cy pos2',
    'ada pos0, bo pos1, di pos3',
    'ada pos0, bo pos1, cy pos2, di pos3',
  ],
  [
    'both fill one slot',
    'ada pos0, bo pos1, cy pos2',
    'ada pos0, bo pos1, di pos2',
    'ada pos0, bo pos1, cy pos2, di pos3',
  ],
  [
    'one adds, the other exchanges',
    'ada pos0, bo pos1, cy pos2',
    'ada pos1, bo pos0',
    'ada pos1, bo pos0, cy pos2',
  ],
  [
    'one moves a card, the other gives it a style',
    'ada pos4, bo pos1',
    'ada pos0 hunter, bo pos1',
    'ada pos4 hunter, bo pos1',
  ],
  ['two cards move to one slot', 'ada pos4, bo pos1', 'ada pos0, bo pos4', 'ada pos4, bo pos0'],
  ['one removes what the other moves', 'bo pos1', 'ada pos4, bo pos1', 'bo pos1'],
  ['one moves what the other removes', 'ada pos4, bo pos1', 'bo pos1', 'bo pos1'],
])("two devices don't undo each other's edits: %s", (_, here, there, result) => {
  expect(write(rebaseLineUp(lineUp(here), lineUp(before), lineUp(there)))).toBe(result);
});
