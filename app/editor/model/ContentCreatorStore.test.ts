import { describe, expect, test, vi } from 'vitest';

import { RemoteImage } from '../../core/media/RemoteImage';
import { captureView } from '../../platform/media/captureView';
import { createBackgroundFromSource, createLocalImageBackground } from './backgrounds';
import { ContentCreatorStore, type NewLayer } from './ContentCreatorStore';
import { readDocument } from './format/readDocument';
import { writeDocument } from './format/writeDocument';
import { HistoryStore } from './HistoryStore';
import type { LayerKind } from './layers';
import { panelForNewPost } from './newPost';
import { testDocument, testLayers } from './testLayers';

vi.mock('../../platform/media/captureView', () => ({ captureView: vi.fn() }));

const kindsOf = (document: ContentCreatorStore) => document.allDraggables.map(({ record }) => record.kind);

test.each([
  [undefined, 390, 390],
  [{ width: 0, height: 100 }, 390, 390],
  [{ width: 1080, height: 1920 }, 380, 675],
  [{ width: 4000, height: 1000 }, 390, 130],
  [{ width: 100, height: 1000 }, 223, 675],
])('a seed of the size %o gives a panel of %d by %d', (size, width, height) => {
  expect(panelForNewPost({ size }, { width: 390, height: 844 })).toEqual({ width, height });
});

describe('layers', () => {
  test('up and down swap with the next layer of any kind, and stop at the ends', () => {
    const document = testDocument();
    const [text, , squad] = [testLayers.text, testLayers.shape, testLayers.squad].map((layer) =>
      document.add(layer),
    );
    document.upLayer(squad!);
    document.downLayer(text!);
    expect(kindsOf(document)).toEqual(['text', 'shape', 'squad']);
    document.upLayer(text!);
    document.downLayer(squad!);
    expect(kindsOf(document)).toEqual(['shape', 'squad', 'text']);
  });

  test('a copy lies in front, a little aside, and is selected; a copied card is not mirrored', () => {
    const document = testDocument();
    const card = document.add(testLayers.lightPlayer);
    document.add(testLayers.text);
    document.duplicate(card);
    expect(document.active).toBe(document.allDraggables[2]);
    expect(document.active).toMatchObject({
      record: {
        id: '2',
        hasCopilot: undefined,
        frame: { x: 50, y: 80 },
        card: { flip: false, emptyLeague: true },
      },
    });
    expect(card).toMatchObject({ record: { hasCopilot: true, card: { flip: true } } });
    expect(document.players()).toHaveLength(1);
  });
});

describe('history', () => {
  const photo = createBackgroundFromSource(new RemoteImage('file:///photo.jpg'), undefined, 'stadium');

  function started() {
    let captures = 0;
    vi.mocked(captureView).mockImplementation(async () => `file:///${++captures}.png`);
    const document = testDocument();
    document.background.setBackground(photo);
    document.templateId = 'poster';
    return new HistoryStore(document);
  }

  const apply = (history: HistoryStore, layer: NewLayer<LayerKind> = testLayers.image) => {
    history.store.add(layer);
    return history.apply();
  };

  test('steps are flat pictures, and an Apply after going back drops those ahead', async () => {
    const history = started();
    await apply(history);
    history.store.background.setRemoveLogo(true);
    await apply(history);
    expect(captureView).toHaveBeenLastCalledWith(expect.anything(), { without: ['logo'] });
    expect(history.store.background.removeLogo).toBe(true);
    await history.back();
    expect(history.store.content).toMatchObject({
      background: createLocalImageBackground('file:///1.png'),
      layers: [],
    });
    await history.back();
    expect(history.store.background).toMatchObject({ background: photo, removeLogo: false });
    expect(history).toMatchObject({ canBack: false, canForward: true, store: { templateId: 'poster' } });

    await apply(history);
    await history.forward();
    expect(history).toMatchObject({ current: 1, canForward: false });
    expect(history.store.background.background).toEqual(createLocalImageBackground('file:///3.png'));
  });

  test('every quick tap on Undo counts, and undone players and assets are neither tagged nor reported', async () => {
    const history = started();
    const { player } = testLayers.lightPlayer.card;
    await apply(history);
    await apply(history, testLayers.lightPlayer);
    await apply(history);
    const used = () => [history.current, history.post.assets, history.post.written.selectedPlayers];
    expect(used()).toEqual([3, ['stadium', 'ball', 'ball'], [player]]);
    await Promise.all([history.back(), history.back()]);
    expect(used()).toEqual([1, ['stadium', 'ball'], []]);
    await Promise.all([history.back(), history.back(), history.forward(), history.forward()]);
    expect(used()).toEqual([2, ['stadium', 'ball'], [player]]);
  });

  test('a player stays tagged while one of their cards remains, and a tag that the user removed stays removed', async () => {
    const history = started();
    const { written } = history.post;
    const { player } = testLayers.lightPlayer.card;
    await apply(history, testLayers.lightPlayer);
    await apply(history, testLayers.lightPlayer);
    await history.back();
    expect(written.selectedPlayers).toEqual([player]);
    written.selectedPlayers = [];
    await history.back();
    await history.forward();
    expect(written.selectedPlayers).toEqual([]);
  });

  test('a filtered background stays with its step', async () => {
    const history = started();
    await apply(history);
    const filtered = createLocalImageBackground('file:///filtered.png');
    history.store.background.setBackground(filtered);
    history.store.add(testLayers.text);
    history.cancel();
    expect(history.store.content).toMatchObject({ background: filtered, layers: [], flattened: true });
    await history.back();
    await history.forward();
    expect(history.store.background.background).toEqual(filtered);
  });

  test('a failed Apply keeps the layers', async () => {
    const history = started();
    vi.mocked(captureView).mockRejectedValue(new Error('No picture'));
    await expect(apply(history)).rejects.toThrow('No picture');
    expect([kindsOf(history.store), history.canBack, history.post.assets]).toEqual([['image'], false, []]);
  });

  test('only a photo that no Apply has touched is saved as its own file', async () => {
    const history = started();
    const saved = async () => (await history.store.shareScreen('jpg', false, true)).uri;
    expect(await saved()).toBe('file:///photo.jpg');
    await apply(history);
    expect(await saved()).toBe('file:///2.png');
    const draft = readDocument(JSON.parse(JSON.stringify(writeDocument(history.store.content))));
    expect((await new ContentCreatorStore(draft).shareScreen('jpg', false, true)).uri).toBe('file:///3.png');
  });
});
