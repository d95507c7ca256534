import { expect, test } from 'vitest';

import type { Asset } from '../../../core/stores/NavigationStore';
import type { ContentCreatorStore } from '../ContentCreatorStore';
import type { Layer } from '../DraggableItemStore';
import { transformRect } from '../geometry';
import { testDocument, testLayers, testPlayer } from '../testLayers';
import {
  assetPicture,
  facePicture,
  flip,
  makeImage,
  photoPicture,
  pictureAt,
  replaceImage,
  resultFor,
} from './images';

const photo = (width: number, height: number) => photoPicture({ path: 'file:///photo.png', width, height });

test.each([
  ['a wide photo is shrunk to half the panel', photo(3000, 1500), 1000, [100, 200, 200, 100]],
  ['and so is a tall one', photo(600, 1200), 200, [150, 150, 100, 200]],
  ['a small one is never enlarged', photo(300, 150), 100, [150, 225, 100, 50]],
])('%s', (_, picture, frameWidth, shown) => {
  const { frame, trans } = makeImage(testDocument(400, 500), picture, 3).record;
  expect(frame.width).toBe(frameWidth);
  expect(Object.values(transformRect(frame, trans))).toEqual(shown);
});

test('a face has a size also when its player gives none', () => {
  const player = { ...testPlayer(), imageWidth: null, imageHeight: null };
  const layer = makeImage(testDocument(), facePicture(player), 1);
  expect(layer.record).toMatchObject({ type: 'player', frame: { width: 350, height: 350 } });
});

test("only the library's pictures are reported as used, and never where a photo lies", () => {
  const document = testDocument();
  const asset = { id: 'asset-1', imagePath: 'https://pictures.test/ball.png', width: 9, height: 9 };
  const [kept, replaced] = [asset, { ...asset, id: 'asset-2' }].map((picked) =>
    makeImage(document, assetPicture(picked as Asset), 1),
  );
  replaceImage(replaced!, photo(9, 9));
  makeImage(document, photo(9, 9), 1);
  makeImage(document, facePicture(testPlayer()), 1);
  expect(document.assetsId()).toEqual([kept!.record.imageId]);
});

test.each([
  ['a large picture', photo(1000, 500), { x: 50, y: 85, width: 300, height: 150 }],
  ['a small picture', photo(100, 80), { x: 150, y: 120, width: 100, height: 80 }],
  ['one without a size', pictureAt('file:///photo.png'), { x: 50, y: 60, width: 300, height: 200 }],
])('%s replaces another about the same centre, and the rest of the layer stays', (_, picture, frame) => {
  const before = { x: 50, y: 60, width: 300, height: 200 };
  const layer = testDocument().add<'image'>({ ...testLayers.image, frame: before, tintColor: 'red' });
  const record = layer.record;
  replaceImage(layer, picture);
  expect(layer.record).toEqual({ ...record, source: picture.source, imageId: undefined, frame });
});

test('flipping mirrors a stretched picture, and flipping again restores it', () => {
  const layer = makeImage(testDocument(), photo(900, 900), 1);
  const trans = { ...layer.record.trans, scaleX: 1.5 };
  layer.update({ trans });
  flip(layer);
  expect(layer.record.trans).toEqual({ ...trans, scaleX: -1.5 });
  flip(layer);
  expect(layer.record.trans).toEqual(trans);
});

type Meanwhile = (document: ContentCreatorStore, layer: Layer<'image'>) => unknown;

test.each<[string, Meanwhile, (string | undefined)[]]>([
  ['was left for another', (document) => document.add(testLayers.shape), ['new.png', 'refused']],
  ['was flipped', (_, layer) => flip(layer), ['new.png', 'refused']],
  ['was deleted', (document, layer) => document.delete(layer), [undefined, undefined]],
  ['lies in a closed editor', (document) => (document.isClosed = true), [undefined, undefined]],
  ['got another picture', (_, layer) => replaceImage(layer, photo(9, 9)), [undefined, undefined]],
])('the late result and the late failure for a layer that %s', async (_, meanwhile, expected) => {
  const document = testDocument();
  const layer = document.add<'image'>(testLayers.image);
  const outcomes = [Promise.resolve('new.png'), Promise.reject<string>(new Error('refused'))].map((work) =>
    resultFor(document, layer, work).catch(({ message }: Error) => message),
  );
  expect(layer.loading).toBe(true);
  meanwhile(document, layer);
  expect(await Promise.all(outcomes)).toEqual(expected);
  expect(layer.loading).toBe(false);
});
