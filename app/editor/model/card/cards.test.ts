import { describe, expect, test } from 'vitest';

import type { PlayerList } from '../../../api/generated/playerFragments';
import { ContentCreatorStore } from '../ContentCreatorStore';
import { identityTransform, transformRect } from '../geometry';
import { testDocument, testPlayer } from '../testLayers';
import { frameChanged, makePlayer, replacePlayer, resizeAll, toggleCardVersion } from './cardLayers';
import {
  addPlaystyle,
  emptyFlags,
  type HideableElement,
  iconMode,
  makePlayerCard,
  toggleEmpty,
  updatePlayerDetails,
  updatePlaystyle,
} from './playerCard';

const player = (details: Partial<PlayerList> = {}) => ({ ...testPlayer(), ...details });
const elements = Object.keys(emptyFlags) as HideableElement[];

describe('a card', () => {
  test.each(elements)('shows a hidden %s again when it gets a new one, and only that', (element) => {
    const bare = elements.reduce((card, each) => toggleEmpty(card, each, 'me'), makePlayerCard(player()));
    const card = updatePlayerDetails(bare, { [element]: 'new' });
    expect(card.player[element]).toBe('new');
    expect(elements.filter((each) => !card[emptyFlags[each]])).toEqual([element]);
  });

  test('is no longer mirrored with a new face, and forgets the design it came with', () => {
    const icon = { ...makePlayerCard(player({ version: 'icon_gold_rare' })), flip: true };
    expect(iconMode(icon)).toBe(false);
    expect(updatePlayerDetails(icon, { shortname: 'Ana' }).flip).toBe(true);
    const card = updatePlayerDetails(icon, { avatar: 'file:///face.png' });
    expect(card).toMatchObject({ flip: false, customAvatar: true });
    expect(iconMode(card)).toBe(true);
  });

  test.each([
    ['store', { id: 'other' }, 'me', false],
    ['store', undefined, undefined, false],
    ['store', { id: 'me' }, 'me', true],
    ['community', { id: 'other' }, 'me', true],
  ])('in a %s design of %j: may %s hide its club? %s', (access, author, userId, may) => {
    const playerVersion = { ...testPlayer().playerVersion, access, author };
    const card = makePlayerCard(player({ playerVersion }));
    expect(!!toggleEmpty(card, 'club', userId).emptyClub).toBe(may);
    expect(toggleEmpty({ ...card, emptyClub: true }, 'club', userId).emptyClub).toBe(false);
  });

  const withPlaystyles = (...playstylePlusList: string[]) => makePlayerCard(player({ playstylePlusList }));

  test.each([
    ['', ['a', 'c']],
    ['x', ['a', 'x', 'c']],
  ])('takes "%s" as its second playstyle', (name, expected) => {
    expect(updatePlaystyle(withPlaystyles('a', 'b', 'c'), name, 1).player.playstylePlusList).toEqual(
      expected,
    );
  });

  test('gets up to four different playstyles', () => {
    let card = withPlaystyles();
    for (let press = 0; press < 5; press++) card = addPlaystyle(card);
    expect(card.player.playstylePlusList[0]).toBe('Incisive Pass');
    expect(card.player.playstylePlusList).toHaveLength(4);
    expect(new Set(card.player.playstylePlusList).size).toBe(4);
  });
});

describe("a card's layer", () => {
  test('starts in the centre, or beside where the selected or the newest began, and covers no other', () => {
    const document = testDocument(400, 600);
    const first = makePlayer(document, player({ season: '25' }));
    expect(first.record).toMatchObject({
      frame: { x: (400 - 429.32) / 2, width: 429.32, height: expect.closeTo(429.32 / 0.72067039) },
      trans: { x: 0, y: 0, scale: 0.5 },
      card: { chemistryStyle: 'Kovira' },
    });
    const reopened = new ContentCreatorStore(document.content);
    expect(makePlayer(reopened, player()).record.trans).toMatchObject({ x: 20, y: 20, scale: 0.5 });
    frameChanged(first, { ...identityTransform(), x: 90, scale: 0.3 });
    expect(makePlayer(document, player()).record.trans).toMatchObject({ x: 20, y: 20 });
    document.setActive(first);
    expect(makePlayer(document, player()).record.trans).toMatchObject({ x: 40, y: 40 });
    document.setActive();
    const offsets = Array.from({ length: 8 }, () => makePlayer(document, player()).record.trans.x);
    expect(offsets).toEqual([60, 80, 100, 120, 140, 160, 180, 0]);
  });

  test.each([0.7, 1.5])('stays where a pinch to %d left it, and is never an enlarged view', (scale) => {
    const layer = makePlayer(testDocument(), player());
    const pinched = { ...identityTransform(), x: 30, y: -10, scale, rotation: 1, scaleX: -0.5 };
    const shown = transformRect(layer.record.frame, pinched);
    frameChanged(layer, pinched);
    const { frame, trans } = layer.record;
    expect(trans).toMatchObject({ scale: Math.min(scale, 1), rotation: 1, scaleX: -0.5 });
    expect(Object.values(transformRect(frame, trans))).toEqual(
      Object.values(shown).map((length) => expect.closeTo(length)),
    );
  });

  test('takes the short form about its centre, and keeps only that for another player', () => {
    const layer = makePlayer(testDocument(400, 600), player());
    layer.update({ card: { ...layer.record.card, blur: true } });
    toggleCardVersion(layer);
    const { frame } = layer.record;
    expect(frame.width / frame.height).toBeCloseTo(400 / 471);
    expect(frame.y + frame.height / 2).toBeCloseTo(300);
    replacePlayer(layer, player({ id: '8' }));
    expect(layer.record).toMatchObject({ frame, card: { squadCard: true, player: { id: '8' } } });
    expect(layer.record.card.blur).toBeUndefined();
  });

  test('gives the others its size, but not its position or rotation', () => {
    const document = testDocument();
    const [other, model] = [makePlayer(document, player()), makePlayer(document, player())];
    frameChanged(model, { ...identityTransform(), x: 5, scale: 2, rotation: 1 });
    resizeAll(document, model);
    expect(other.record).toMatchObject({
      frame: { width: 2 * 429.32 },
      trans: { x: 0, scale: 1, rotation: 0 },
    });
  });
});
