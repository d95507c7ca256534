import { expect, test } from 'vitest';

import { addPlayerToState } from '../../../squad/model/cardOperations';
import { makePlayer } from '../../../squad/model/squadCard';
import { testDocument, testPlayer } from '../testLayers';
import { calcCardSize, editedSquad, makeSquad, onResized, setSquad } from './squadEdits';

test('a layer follows its saved squad until the first edit', () => {
  const layer = makeSquad(testDocument(), 'saved');
  const cards = [makePlayer(testPlayer('1'), 0), makePlayer(testPlayer('2'), 12)];
  const saved = { id: 'saved', formation: '442', cards, newChemistry: true };
  setSquad(layer, saved);
  expect(editedSquad(layer).cards.map(({ player }) => player.id)).toEqual(['1']);

  editedSquad(layer).edit({ formation: '352' });
  setSquad(layer, saved);
  expect(layer.record).toMatchObject({ squadId: undefined, squad: { formation: '352', cards } });
  expect(saved.formation).toBe('442');
});

test('an added player is not marked as new: the mark would be posted', () => {
  const squad = editedSquad(makeSquad(testDocument()));
  squad.edit({ cards: addPlayerToState(squad.cards, testPlayer('3'), 0, squad.context) });
  expect(squad.cards).toMatchObject([{ player: { id: '3' }, temp: false }]);
});

test('a resized squad stays where it was seen, and is drawn in its new size', () => {
  const layer = makeSquad(testDocument(400, 640));
  const frame = { x: 40, y: 0, width: 360, height: 600 };
  onResized(layer, { frame, trans: { ...layer.record.trans, scale: 0.5, x: 5, rotation: 1 } });
  expect(layer.record).toMatchObject({
    frame: { x: 130, y: 150, width: 180, height: 300 },
    trans: { scale: 1, x: 5, rotation: 1 },
  });
});

test.each([
  [true, 72.73, 87.27],
  [false, 64, 89.44],
])('on a pitch 320 wide, with short cards %s, a card is %d by %d', (smallCard, width, height) => {
  expect(calcCardSize(320, { smallCard, sizeMultiplier: 1 })).toEqual({
    cardWidth: expect.closeTo(width),
    cardHeight: expect.closeTo(height),
  });
});
