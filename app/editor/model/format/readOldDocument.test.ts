/*
 * Runs small documents in the old layout through `readOldDocument` and checks the resulting layers
 * and background, or the refusal. The panel function handed in turns 200 by 300 into 400 by 600,
 * so expected positions and frame sides are twice the stored ones, while scale and rotation don't
 * depend on the panel.
 */
import { expect, test } from 'vitest';

import { defaultBackground } from '../backgrounds';
import { testDocument, testPlayer } from '../testLayers';
import { layersOf } from '../usedInDocument';
import { hasOldLayout, readOldDocument } from './readOldDocument';
import { writeDocument } from './writeDocument';

const paneSize = { width: 200, height: 300 };
const doubled = () => ({ width: 400, height: 600 });
const frame = { x: 10, y: 20, width: 180, height: 100 };
const trans = { x: 5, y: 6, scale: 2, rotation: 1 };
const read = (members: object) => readOldDocument({ paneSize, ...members }, doubled);

// One old list is enough, even if it is empty or another section already has the new `items`.
test.each([
  [{ text: { texts: [] } }, true],
  [{ text: { items: [] }, image: { images: [] } }, true],
  [{ player: { players: [] } }, true],
  [writeDocument(testDocument().content), false],
  [null, false],
])('the old layout is recognized by its lists (%#)', (json, old) => expect(hasOldLayout(json)).toBe(old));

test('a text is measured, centred on its old frame and scaled with the panel; an empty one is dropped', async () => {
  const text = { id: 1, order: 4, frame, text: 'Goal', font: { size: 20 }, color: '#FF0000', trans };
  // The empty text has order 4 too. It is dropped before tied orders are renumbered, so the other
  // one keeps 4 instead of getting index 0.
  const { layers } = await read({ text: { texts: [{ ...text, id: 0, text: '' }, text] } });

  expect(layers).toMatchObject([
    { id: '1', order: 4, fill: { color: '#FF0000' }, font: { size: 40 }, trans: { x: 10, y: 12, scale: 2 } },
  ]);
  // Doubling the old frame would give a width of 360, so less than 150 shows that the measured
  // size was used. The old centre (100, 70) doubles to (200, 140).
  const { x, y, width, height } = layers[0]!.frame;
  expect(width).toBeLessThan(150);
  expect(x + width / 2).toBeCloseTo(200);
  expect(y + height / 2).toBeCloseTo(140);
});

test('a picture takes its listed transform before its own, and lies above the others if it has no order', async () => {
  const image = { frame, trans, source: { source: 'https://pictures.test/ball.png' } };
  const { layers, background } = await read({
    background: { currentColor: { source: { source: 'https://pictures.test/grass.png' } } },
    image: {
      images: [
        { ...image, id: '1' },
        { ...image, id: '2', order: 3, type: 'player', imageId: 'asset-1' },
        { ...image, id: '3', source: {} },
      ],
      transforms: { 1: { x: 50, scale: 3, scaleX: -1 } },
    },
    squad: { squads: [{}] },
  });

  expect(background).toMatchObject({
    type: 'localImage',
    source: { uri: 'https://pictures.test/grass.png' },
  });
  // The highest stored order is 3, so picture 1 gets 4. Its listed x of 50 doubles to 100, and its
  // scaleX of -1 is reset to 1. Picture 3 has no source and is dropped.
  expect(layers).toMatchObject([
    { id: '2', order: 3, type: 'player', imageId: 'asset-1', trans: { x: 10, scale: 2, rotation: 1 } },
    { id: '1', order: 4, type: 'asset', trans: { x: 100, scale: 3, scaleX: 1 } },
  ]);
  expect(layers[0]!.frame).toEqual({ x: 20, y: 40, width: 360, height: 200 });
});

test('a player becomes a custom card under a blank picture, at nine tenths of its scale', async () => {
  const players = [
    { id: '1', frame, trans, card: { player: testPlayer() } },
    { id: '2', frame, trans, card: { player: testPlayer(), regularImage: true } },
    { id: '3', frame, trans, card: {} },
  ];
  const content = await read({ player: { players }, background: { currentColor: { color: 'red' } } });
  const cards = layersOf(content, 'editablePlayer');

  expect(content.background).toEqual(defaultBackground);
  // The stored scale gives 2 * 0.9 = 1.8. The third player has no card data and is dropped.
  expect(cards).toMatchObject([
    { trans: { scale: 1.8, x: 10 }, source: { uri: expect.stringMatching(/assets\/legacyCard.png$/) } },
    { source: { uri: expect.stringMatching(/assets\/legacyTinyCard.png$/) } },
  ]);
  expect(layersOf(cards[0]!.playerEditor, 'text').map(({ text }) => text.toLowerCase())).toContain('mira');
});

// A side below 10 fails the size check. An entry without a frame fails the whole read instead of
// being dropped.
test.each([{ paneSize: { width: 0, height: 3 } }, { image: { images: [{ id: '1' }] } }])(
  'a document that places nothing soundly is refused (%#)',
  (members) => expect(read(members)).rejects.toThrow(),
);
