import { describe, expect, test, vi } from 'vitest';

import { RemoteImage } from '../../../core/media/RemoteImage';
import {
  createBackgroundFromSource,
  createGradientBackgroundFromColors,
  createLocalImageBackground,
  defaultBackground,
} from '../backgrounds';
import { ContentCreatorStore } from '../ContentCreatorStore';
import { isKind, type Layer } from '../DraggableItemStore';
import { defaultImage, serializableImage } from '../imageSources';
import type { DocumentContent } from '../layers';
import { testDocument, testLayers, testPlayer } from '../testLayers';
import { usedAssets } from '../usedInDocument';
import { filesToUpload, uploadImages, withoutDeviceFiles } from './deviceFiles';
import { readDocument } from './readDocument';
import { writeDocument } from './writeDocument';

// oxlint-disable-next-line typescript/no-explicit-any -- the tests damage the document in every way
const stored = (content: DocumentContent): any => JSON.parse(JSON.stringify(writeDocument(content)));
const wide = (width: number) => ({ width, height: 9999 });

function documentOfAllKinds() {
  const document = testDocument();
  Object.values(testLayers).forEach((layer) => document.add(layer));
  return document;
}

test('reading compiles no parser first, which would block a phone for a quarter of a second', () => {
  const json = stored(documentOfAllKinds().content);
  const compile = vi.spyOn(globalThis, 'Function');
  readDocument(json, wide(400));
  expect(compile).not.toHaveBeenCalled();
  compile.mockRestore();
});

test('hundreds of random edits, saved and read back on the way, leave the same document', () => {
  let seed = 15;
  const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
  const oneOf = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!;
  const fills = [
    createGradientBackgroundFromColors(['#000000', '#FF000080', '#FFFFFF'], -45),
    createBackgroundFromSource(serializableImage('texture', 's-3')),
    createBackgroundFromSource(serializableImage('firstOwner', 'firstOwner')),
    createBackgroundFromSource(new RemoteImage('https://pictures.test/a b.png'), '#112233', 'asset'),
    createLocalImageBackground('file:///photo.jpg'),
  ];
  let document = testDocument();
  const edits: ((layer: Layer) => unknown)[] = [
    () => document.add(oneOf(Object.values(testLayers))),
    () => document.background.setBackground(oneOf(fills)),
    (layer) => document.duplicate(layer),
    (layer) => document.delete(layer),
    (layer) => document.upLayer(layer),
    (layer) => document.downLayer(layer),
    (layer) =>
      layer.update({ trans: { ...layer.record.trans, x: random() * 99, rotation: random(), scaleX: -1 } }),
    (layer) => layer.update({ opacity: oneOf([0, 0.5]), border: { color: 'white', width: random() * 20 } }),
    (layer) =>
      layer.update({ shadow: { color: 'black', offsetX: -3, offsetY: 0, opacity: 0, blur: random() } }),
    (layer) => isKind(layer, 'shape') && layer.update({ fill: oneOf(fills) }),
    (layer) =>
      isKind(layer, 'text') &&
      layer.update({
        highlight: oneOf(fills),
        background: { shape: { id: 'ChatBox', flip: true }, fill: oneOf(fills) },
      }),
  ];

  const kinds = new Set<string>();
  for (let edit = 1; edit <= 600; edit++) {
    oneOf(edits)(oneOf(document.allDraggables) ?? document.add(testLayers.text));
    if (edit % 20 > 0) continue;
    const read = new ContentCreatorStore(readDocument(stored(document.content), wide(400)));
    expect(read.content).toEqual(document.content);
    document = read;
    read.content.layers.forEach(({ kind }) => kinds.add(kind));
  }
  expect(kinds.size).toBe(Object.keys(testLayers).length);
});

test('every stored picture has an id, but only those of the library are reported as used', () => {
  const [document, card] = [testDocument(), testDocument()];
  for (const each of [document, card]) each.add({ ...testLayers.image, imageId: undefined });
  document.add({ ...testLayers.editablePlayer, playerEditor: card.content });
  const json = stored(document.content);
  for (const { image } of [json, json.editablePlayer.items[0].playerEditor])
    expect(image.items).toEqual([expect.objectContaining({ imageId: expect.any(String) })]);
  expect(usedAssets(readDocument(json, wide(400)))).toEqual([]);
});

test('on another panel frames, moves and font sizes grow together, and a card is fitted by itself', () => {
  const document = testDocument();
  const text = document.add(testLayers.text);
  text.update({ trans: { ...text.record.trans, x: 10, scale: 3 } });
  document.add(testLayers.editablePlayer);
  expect(readDocument(stored(document.content), wide(800))).toMatchObject({
    paneSize: { width: 800, height: 1200 },
    layers: [
      { frame: { x: 60, y: 120, width: 180, height: 240 }, trans: { x: 20, scale: 3 }, font: { size: 56 } },
      { playerEditor: { paneSize: { width: 800, height: 1120 }, layers: [{ frame: { width: 180 } }] } },
    ],
  });
  expect(text.record.font.size).toBe(28);
});

describe("a stranger's document", () => {
  test('layers of one order and one id get their own, in the order in which they are drawn', () => {
    const json = stored(documentOfAllKinds().content);
    for (const kind of Object.keys(testLayers)) Object.assign(json[kind].items[0], { order: 4, id: '4' });
    const { layers } = readDocument(json, wide(400));
    expect(layers.map(({ kind, order }) => `${order} ${kind}`)).toEqual([
      '0 squad',
      '1 lightPlayer',
      '2 editablePlayer',
      '3 shape',
      '4 text',
      '5 image',
    ]);
    expect(new Set(layers.map(({ id }) => id)).size).toBe(6);
  });

  test.each<[string, (json: ReturnType<typeof stored>) => unknown]>([
    ['no squads', (json) => delete json.squad],
    ['a panel without height', (json) => (json.paneSize.height = 0)],
    ['a panel as thin as a hair', (json) => (json.paneSize.height = 12)],
    ['a layer without a frame', (json) => (json.shape.items[0].frame = null)],
    ['a card without a design', (json) => delete json.lightPlayer.items[0].card.player.playerVersion],
    ['a broken custom card', (json) => (json.editablePlayer.items[0].playerEditor = {})],
  ])('is refused with %s', (_, damage) => {
    const json = stored(documentOfAllKinds().content);
    damage(json);
    expect(() => readDocument(json, wide(400))).toThrow(/invalid|too small/i);
  });

  test('absurd numbers are brought within reach, and new layers still get ids of their own', () => {
    const json = stored(documentOfAllKinds().content);
    Object.assign(json.text.items[0], {
      id: String(2 ** 53),
      order: 1e308,
      panel: { width: 1e-300, height: 1e-300 },
      frame: { x: -1e308, y: 0, width: 1e308, height: 1 },
      trans: { scale: 1e300 },
      font: { size: 1e9 },
      shadow: { color: 'red', offsetX: 1e9, offsetY: 0, opacity: 1e9, blur: 1e9 },
    });
    const document = new ContentCreatorStore(readDocument(json, wide(800)));
    expect(document.content.layers.at(-1)).toMatchObject({
      frame: { x: -200_000, width: 200_000 },
      trans: { scale: 100 },
      font: { size: 56 },
      shadow: { offsetX: 100, opacity: 100, blur: 10 },
    });
    document.add(testLayers.shape);
    document.add(testLayers.shape);
    const { layers } = document.content;
    expect([
      new Set(layers.map(({ id }) => id)).size,
      new Set(layers.map(({ order }) => order)).size,
    ]).toEqual([8, 8]);
  });

  test('falls back where only the look is unknown', () => {
    const json = stored(documentOfAllKinds().content);
    delete json.lightPlayer;
    json.background = { background: { type: 'video' } };
    Object.assign(json.text.items[0], {
      font: { title: 'Gone', item: 40, size: 'big' },
      shadow: 3,
      background: { shape: { id: 'Heart' }, fill: defaultBackground },
      trans: null,
    });
    json.image.items[0].source = { key: 'sticker', id: '5' };
    json.image.items.push(
      ...['/photos/me.png', 'file:///me.png', 'Mira Holt', 'a'.repeat(201)].map((imageId) => ({
        ...json.image.items[0],
        imageId,
      })),
    );
    const content = readDocument(json, wide(400));
    const { background, layers } = content;
    expect(background).toEqual(defaultBackground);
    expect(usedAssets(content)).toEqual(['ball', 'art']);
    expect(layers[0]).toMatchObject({
      font: { size: 28 },
      shadow: undefined,
      background: undefined,
      trans: { scale: 1 },
    });
    expect(layers[1]).toMatchObject({ source: defaultImage() });
  });
});

describe('files on the device', () => {
  const file = (name: string) => createLocalImageBackground(`file:///${name}`);

  function documentWithFiles() {
    const nested = testDocument();
    nested.add({ ...testLayers.image, source: new RemoteImage('file:///nested') });
    const player = { ...testPlayer(), avatar: 'file:///face', nation: '/flag', club: '241' };
    const document = documentOfAllKinds();
    document.background.setBackground(file('background'));
    document.add({ ...testLayers.shape, fill: file('background') });
    document.add({
      ...testLayers.shape,
      fill: createBackgroundFromSource(serializableImage('texture', '1')),
    });
    const background = { shape: { id: 'ChatBox' as const }, fill: file('bubble') };
    document.add({ ...testLayers.text, fill: file('letters'), highlight: file('marker'), background });
    document.add({ ...testLayers.lightPlayer, card: { ...testLayers.lightPlayer.card, player } });
    document.add({
      ...testLayers.editablePlayer,
      playerEditor: nested.content,
      source: new RemoteImage('ph://card'),
    });
    return document;
  }

  test('each is uploaded once, and the open document keeps them', async () => {
    const document = documentWithFiles();
    const sent: string[] = [];
    const saved = await uploadImages(
      document.content,
      async (path) => `https://files.test/${sent.push(path)}`,
    );
    const names = ['background', 'bubble', 'card', 'face', 'flag', 'letters', 'marker', 'nested'];
    expect(sent.map((path) => path.split('/').at(-1)).sort()).toEqual(names);
    expect(JSON.stringify(writeDocument(saved))).not.toMatch(/file:|ph:|"\/flag/);
    expect(saved.background).toMatchObject({ type: 'localImage', source: { uri: 'https://files.test/1' } });
    expect(filesToUpload(document.content)).toEqual(sent);
  });

  test('those in a downloaded template fall back', () => {
    const safe = withoutDeviceFiles(documentWithFiles().content);
    expect(JSON.stringify(writeDocument(safe))).not.toMatch(/file:|ph:|"\/flag/);
    expect(safe.background).toMatchObject({ source: defaultImage() });
    expect(safe.layers.at(-2)).toMatchObject({ card: { player: { avatar: '', club: '241' } } });
  });
});
