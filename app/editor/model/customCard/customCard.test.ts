/*
 * Builds cards from a made-up player and checks them from the layout to their place on the panel.
 * The first groups look at freshly built layers, their colours and the width of the name. The
 * later ones edit a card, rebuild it in another form or design, and check what survives. Expected
 * positions are mostly shares of the card's width, so they hold for any pane size. `player` and
 * the small lookups by tag serve all groups.
 */
import { describe, expect, test, vi } from 'vitest';

import type { PlayerList } from '../../../api/generated/playerFragments';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { ContentCreatorStore } from '../ContentCreatorStore';
import { FontItem } from '../fonts/FontItem';
import { readDocument } from '../format/readDocument';
import { writeDocument } from '../format/writeDocument';
import { identityTransform } from '../geometry';
import { uriFromImageSource } from '../imageSources';
import type { DocumentContent, DraggableItem, PlayerCard } from '../layers';
import { testDocument, testLayers, testPlayer } from '../testLayers';
import { layersOf } from '../usedInDocument';
import { batchUpdateColor } from './cardColoring';
import { makeCardContentCreator } from './cardCreators';
import { CardEditStore } from './CardEditStore';
import { changeName } from './cardName';
import { cardToEdit, setEditedPlayer } from './customCards';
import { PlayerItemTag as Tag } from './PlayerItemTag';

// Vitest hoists this above the imports, so modules that read the window size while loading get
// these numbers too.
vi.mock('../../../platform/device/windowSize', () => ({ windowSize: { width: 360, height: 560 } }));

type Version = PlayerList['playerVersion'];

/**
 * Any generation other than EAFC selects the older layouts and the name in capitals.
 */
const older = { generation: 'FUT', season: '22' } as Partial<Version>;
const withBar = { ...older, barActive: true };

/**
 * `version` is merged into the design, while `fields` replace whole fields of the player. The
 * mixed case of the name makes both conversions visible: 'DE LA ROSA' on older cards and 'De La
 * Rosa' on newer ones.
 */
function player(version: Partial<Version> = {}, fields: Partial<PlayerList> = {}): PlayerList {
  const { playerVersion, ...record } = testPlayer();
  return {
    ...record,
    shortname: 'de la ROSA',
    avatar: 'https://pictures.test/face.png',
    playerVersion: { ...playerVersion, ...version },
    ...fields,
  };
}

/**
 * The `!` is only for the types. A missing layer comes back as undefined, and the test of hidden
 * parts relies on that.
 */
const tagged = (card: DocumentContent, tag: Tag) => card.layers.find((layer) => layer.tag === tag)!;
const textOf = (card: DocumentContent, tag: Tag) =>
  layersOf(card, 'text').find((each) => each.tag === tag)?.text;
/**
 * Without a tag this finds the art. The first-owner mark has no tag either, but it comes later in
 * the layers.
 */
const uriOf = (card: DocumentContent, tag?: Tag) =>
  uriFromImageSource(layersOf(card, 'image').find((each) => each.tag === tag)?.source);

describe('the layouts', () => {
  // The counts are the elements of each layout. The older regular one has 26: 2 pictures at the
  // back, the bar, 2 badges, 5 lines, 15 texts and the chemistry icon. Without an active, coloured
  // bar it is 25. The newer layouts have no bar, so `barActive` changes nothing there.
  test.each([
    ['older', older, false, 25, 225 / 161, 'DE LA ROSA'],
    ['older with a bar', withBar, false, 26, 225 / 161, 'DE LA ROSA'],
    ['older with a bar of no colour', { ...withBar, barColor: '' }, false, 25, 225 / 161, 'DE LA ROSA'],
    ['older and tiny', withBar, true, 8, 1.2, 'DE LA ROSA'],
    ['newer', { barActive: true }, false, 22, 225 / 161, 'De La Rosa'],
    ['newer and tiny', {}, true, 10, 1.1775, 'De La Rosa'],
  ])('%s', async (_, version, tinyCard, count, height, name) => {
    const card = await makeCardContentCreator(player(version), { tinyCard });
    const top = card.layers.at(-1)!;
    expect(card.layers).toHaveLength(count);
    expect(card.paneSize.height / card.paneSize.width).toBeCloseTo(height);
    // The name is the last element of each layout, hence the front layer.
    expect(top).toMatchObject({ tag: Tag.Name, text: name, order: count - 1 });
    expect(top.frame.x + top.frame.width / 2).toBeCloseTo(card.paneSize.width / 2);
    expect(uriOf(card)).toContain(tinyCard ? '/tiny/' : '/regular/');
    // A saved card goes through JSON, which drops undefined values, so the reader must accept each
    // layer without them.
    expect(readDocument(JSON.parse(JSON.stringify(writeDocument(card)))).layers).toHaveLength(count);
  });

  // x, y and width, in widths of the card
  test.each([
    [older, false, 100, [0.329, 0.1705, 0.55]],
    [older, false, 140, [0.1185, 0.1929, 0.75]],
    [older, true, 140, [0.125, 0.2192, 0.75]],
    [{}, false, 100, [0.195, 0.1855, 0.7]],
    [{}, false, 140, [0, 0, 1]],
    [{ season: '25' }, true, 100, [0.2412, 0.2845, 0.594]],
    [{}, true, 140, [0, 0.0824, 1]],
  ])('places a face by its shape: %j, tiny %s, %i high', async (version, tinyCard, imageHeight, place) => {
    // The width stays that of the test player, so the height alone decides the shape: 100 gives
    // the square frame and 140 the tall one.
    const card = await makeCardContentCreator(player(version, { imageHeight }), { tinyCard });
    const { x, y, width } = tagged(card, Tag.Image).frame;
    // Two digits allow a difference of less than 0.005 of the card's width.
    expect([x, y, width].map((points) => points / card.paneSize.width)).toEqual(
      place.map((share) => expect.closeTo(share, 2)),
    );
  });

  test("a keeper has his labels, and the keeper's stat where the field stat is missing", async () => {
    // `pace` is null here, so the value 81 can only come from `gkdiving`.
    const card = await makeCardContentCreator(player(older, { position: 'GK', pace: null, gkdiving: 81 }));
    const tags = [Tag.PaceText, Tag.PaceValue, Tag.PhysicalText, Tag.PhysicalValue];
    expect(tags.map((tag) => textOf(card, tag))).toEqual(['DIV', '81', 'POS', '90']);
  });

  test("the flag is of the player's season and the badges of the design's; a hero shows his league", async () => {
    // The two seasons differ on purpose: with equal ones, a mix-up of the player's and the
    // design's would go unseen.
    const card = await makeCardContentCreator(player(older, { season: '17' }));
    expect(uriOf(card, Tag.Nation)).toContain('/nations/17/');
    expect(uriOf(card, Tag.Club)).toContain('/clubs/22/');
    const hero = await makeCardContentCreator(player({}, { club: '114605' }));
    expect(uriOf(hero, Tag.Club)).toContain('/leagues/24/');
  });

  test('an empty element, or a text without its font, makes no layer', async () => {
    const bare = await makeCardContentCreator(player({}, { shortname: '', club: '' }));
    // The 22 elements of the newer layout, less the name and the club.
    expect(bare.layers).toHaveLength(20);

    const noFont = vi.spyOn(FontItem.prototype, 'getSkiaFont').mockRejectedValue(new Error('Offline'));
    const mute = await makeCardContentCreator(player());
    // Restored before the assertion, so that a failure there doesn't leave the other tests without
    // fonts.
    noFont.mockRestore();
    // The 7 are the art, the face, three badges, the chemistry icon and the first-owner mark.
    expect(mute.layers.map(({ kind }) => kind)).toEqual(Array(7).fill('image'));
  });

  test('recolouring reaches texts, lines and a chosen chemistry icon, but not the logo, the bar or an added text', async () => {
    const card = new ContentCreatorStore(await makeCardContentCreator(player(withBar)));
    const added = card.add(testLayers.text);
    batchUpdateColor(card, { text: 'text', top: 'top', lines: 'lines' });
    const filled = [...card.items('text'), ...card.items('shape')].map(({ record }) => record.fill);
    const count = (color: string) => filled.filter((fill) => 'color' in fill && fill.color === color).length;
    // These are 21 of 22 fills: 15 texts, 5 lines and the bar belong to the card, and one text was
    // added.
    expect(['text', 'top', 'lines', 'black'].map(count)).toEqual([13, 4, 3, 1]);
    expect(added.record.fill).toEqual(testLayers.text.fill);

    const icon = card.itemByTag('image', Tag.Chemistry)!;
    expect(icon.record.tintColor).toBeUndefined();
    // Only the source changes between the two calls, so it is the source that decides whether the
    // icon is tinted.
    icon.update({ source: testLayers.image.source });
    batchUpdateColor(card, { text: 'text', top: 'top', lines: 'lines' });
    expect(icon.record.tintColor).toBe('text');
  });
});

describe('a long name', () => {
  const long = 'Maximiliana van der Westhuizen-Okafor';
  // Squeezing changes only the scale, not the frame, so neither number alone tells the width on
  // the card.
  const shownWidth = ({ frame, trans }: DraggableItem) => frame.width * trans.scale;

  test.each([
    [older, false],
    [older, true],
    [{}, false],
    [{}, true],
  ])('keeps to one line between the rims: %j, tiny %s', async (version, tinyCard) => {
    const [card, usual] = await Promise.all([
      makeCardContentCreator(player(version, { shortname: long }), { tinyCard }),
      makeCardContentCreator(player(version), { tinyCard }),
    ]);
    const name = tagged(card, Tag.Name);
    // The frame is measured before scaling. A second line would make it higher than that of the
    // usual name.
    expect(name.frame.height).toBe(tagged(usual, Tag.Name).frame.height);
    // Slightly above the limit of 0.76 widths in `maxNameWidth`. On tiny cards the height sets a
    // lower limit: 0.57 * 1.2 = 0.684 widths on an older one.
    expect(shownWidth(name)).toBeLessThan(0.79 * card.paneSize.width);
  });

  test("is squeezed when typed too, and a short one gets its size back, or the user's own", async () => {
    const card = new ContentCreatorStore(await makeCardContentCreator(player()));
    const name = card.itemByTag('text', Tag.Name)!;
    const { height } = name.record.frame;
    // The line break must become a space, or the name would take two lines.
    await changeName(name, `${long}\nJunior`, card.paneSize);
    expect(name.record.frame.height).toBe(height);
    expect(shownWidth(name.record)).toBeLessThan(0.79 * card.paneSize.width);
    // The scale before this call is just what the long name needed, so `changeName` doesn't take
    // it for the user's choice and goes back to 1.
    await changeName(name, 'Ana', card.paneSize);
    expect(name.record.trans.scale).toBe(1);

    // 0.5 is far from the scale at which 'Ana' would fill the card, so it counts as chosen.
    name.update({ trans: { ...name.record.trans, scale: 0.5 } });
    await changeName(name, 'Ben', card.paneSize);
    expect(name.record.trans.scale).toBe(0.5);
  });
});

describe('a rebuild', () => {
  const flag = 'https://pictures.test/flag.png';

  // Changes one text that each form shows, one that only the regular form shows, and one badge.
  async function editedCard() {
    const card = new CardEditStore({
      player: player(),
      playerEditor: await makeCardContentCreator(player()),
    });
    card.document!.itemByTag('text', Tag.Name)!.update({ text: 'Nine' });
    // Not a number, to show that a typed stat survives as text.
    card.document!.itemByTag('text', Tag.PaceValue)!.update({ text: '??' });
    card.document!.itemByTag('image', Tag.Nation)!.update({ source: new RemoteImage(flag) });
    return card;
  }

  test('keeps texts and chosen pictures, also those that the tiny form does not show', async () => {
    const card = await editedCard();
    await card.toggleCardSize();
    expect(textOf(card.document!.content, Tag.PaceValue)).toBeUndefined();
    // The design changes while the card is tiny and has no layer for the pace. The '??' must
    // therefore come from the player's record, where `adjustPlayer` leaves fields without a layer
    // alone.
    await card.onVersionSelected(player(older).playerVersion);
    await card.toggleCardSize();

    const { content } = card.document!;
    // 'Nine' turns into 'NINE' because the new design is of the older generation, for which
    // `keptName` gives nothing.
    expect([textOf(content, Tag.Name), textOf(content, Tag.PaceValue)]).toEqual(['NINE', '??']);
    expect(uriOf(content, Tag.Nation)).toBe(flag);
    expect(uriOf(content)).toContain('/cards/22/regular/');
  });

  test("keeps the capitals of a typed name, not those of the player's own", async () => {
    const card = await editedCard();
    const name = () => textOf(card.document!.content, Tag.Name);
    card.document!.itemByTag('text', Tag.Name)!.update({ text: 'van der MEER' });
    // Two toggles lead back to the regular form within one generation, so the typed capitals stay.
    await card.toggleCardSize();
    await card.toggleCardSize();
    expect(name()).toBe('van der MEER');
    // Crossing to the older generation and back drops the typed capitals; the name is then
    // capitalized like any other.
    await card.onVersionSelected(player(older).playerVersion);
    await card.onVersionSelected(player().playerVersion);
    expect(name()).toBe('Van Der Meer');
  });

  test('for another face keeps the texts and lays the face out by its shape', async () => {
    const card = await editedCard();
    // Only the ratio of these sizes matters. 5 by 7 isn't square, so on the newer regular layout
    // the face fills the whole card.
    await card.changePlayerAvatar({
      avatar: 'https://pictures.test/tall.png',
      imageWidth: 5,
      imageHeight: 7,
    });
    const { content, paneSize } = card.document!;
    expect(textOf(content, Tag.Name)).toBe('Nine');
    expect(uriOf(content, Tag.Image)).toBe('https://pictures.test/tall.png');
    expect(tagged(content, Tag.Image).frame).toMatchObject(paneSize);
  });

  test('is not started while another runs', async () => {
    const card = await editedCard();
    // If both toggles ran, the second would undo the first and `tinyCard` would be false.
    await Promise.all([card.toggleCardSize(), card.toggleCardSize()]);
    expect(card).toMatchObject({ tinyCard: true, loading: false, editorIndex: 2 });
  });
});

test('a card whose pictures never come is shown without them', async () => {
  // Only `setTimeout` is faked. `setImmediate` stays real, so the loop can let pending promises go
  // on between its steps of 100 ms.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const card = new CardEditStore({ player: player() }, () => new Promise(() => {}));
  while (!card.document) {
    vi.advanceTimersByTime(100);
    await new Promise(setImmediate);
  }
  vi.useRealTimers();
  expect(card.loading).toBe(false);
});

describe('on the panel', () => {
  // The heights fit a pane 390 wide: 390 * 225 / 161 is about 545 for the regular form, and 390 *
  // 1.2 = 468 for the older tiny one.
  const edited = (height: number, tinyCard = false) => ({
    source: new RemoteImage('file:///card.png'),
    player: player(),
    playerEditor: testDocument(390, height).content,
    tinyCard,
  });

  test('a new card is centred, and one made from a ready-made card takes its place', () => {
    const document = testDocument(390, 520);
    setEditedPlayer(document, edited(545));
    // Centred means y = (520 - 545) / 2 = -12.5. The scale makes the card 195 points high on the
    // panel.
    expect(document.content.layers).toMatchObject([
      { kind: 'editablePlayer', frame: { x: 0, y: -12.5 }, trans: { scale: expect.closeTo(195 / 545) } },
    ]);
    // A second new card is shifted by 20 points both ways, so it doesn't hide the first.
    setEditedPlayer(document, edited(468, true));
    expect(document.content.layers.pop()).toMatchObject({ trans: { x: 20, y: 20 } });

    const frame = { x: 40, y: 10, width: 200, height: 300 };
    const trans = { ...identityTransform(), x: 30, rotation: 1, scale: 0.5 };
    // The middle of this frame is (40 + 100, 10 + 150) = (140, 160), and its shown width is 200 *
    // 0.5 = 100. The new card takes over both, hence the scale of 100 / 390.
    const origin = document.add({ ...testLayers.lightPlayer, frame, trans, opacity: 0.4 });
    setEditedPlayer(document, edited(545), origin);
    // The match covers the array's length too: after the two earlier cards there is one layer, so
    // the ready-made card is gone.
    expect(document.content.layers.slice(2)).toMatchObject([
      {
        kind: 'editablePlayer',
        frame: { x: 140 - 195, y: 160 - 272.5, width: 390, height: 545 },
        trans: { ...trans, scale: expect.closeTo(100 / 390) },
        opacity: 0.4,
      },
    ]);
  });

  test('an edited card keeps its place, and is fitted anew only for the other form', () => {
    const document = testDocument(390, 520);
    const layer = document.add(testLayers.editablePlayer);
    const trans = { ...layer.record.trans, x: 40, rotation: 1, scale: 2 };
    layer.update({ trans });
    // The same form again: neither the frame nor the user's scale of 2 may change.
    setEditedPlayer(document, edited(545), layer);
    expect(layer.record).toMatchObject({ trans, frame: testLayers.editablePlayer.frame });
    // The other form has another height, so the frame is laid anew around the same middle, (75,
    // 120). The scale is set afresh, while the shift and the rotation stay.
    setEditedPlayer(document, edited(468, true), layer);
    expect(layer.record).toMatchObject({
      trans: { ...trans, scale: expect.closeTo(195 / 468) },
      frame: { x: 75 - 195, y: 120 - 234, width: 390, height: 468 },
    });
  });

  test('a ready-made card keeps its form, its hidden parts and its chemistry style when it is converted', async () => {
    const { record } = testDocument().add(testLayers.lightPlayer);
    // `start` serves as both the player's source and the options, so whatever `cardToEdit` leaves
    // out would be missing from the built card.
    const shown = async (changes: Partial<PlayerCard>) => {
      const look = { ...record.card, player: player(), emptyLeague: false, ...changes };
      const start = cardToEdit({ ...record, card: look })!;
      return { ...start, content: await makeCardContentCreator(start.player, start) };
    };
    const short = await shown({ squadCard: true, emptyClub: true, emptyPosition: true, blur: true });
    // The newer tiny layout has 10 elements; the hidden club and position leave 8.
    expect(short).toMatchObject({ tinyCard: true, content: { layers: { length: 8 } } });
    expect([Tag.Club, Tag.Position].map((tag) => tagged(short.content, tag))).toEqual([undefined, undefined]);
    expect(tagged(short.content, Tag.Image)).toMatchObject({ tintColor: '#808080' });

    const icons = ['hunter', 'from a stranger', ''].map(async (chemistryStyle) =>
      uriOf((await shown({ chemistryStyle })).content, Tag.Chemistry),
    );
    expect(await Promise.all(icons)).toEqual([
      expect.stringMatching(/hunter.png$/),
      expect.stringMatching(/basic.png$/),
      '',
    ]);
  });

  test("a keeper's edited stat lasts through the conversion", () => {
    const { record } = testDocument().add(testLayers.lightPlayer);
    const card = { ...record.card, player: player({}, { position: 'GK', gkdiving: 12 }) };
    // The custom card reads `pace` first, so the keeper's 12 must be copied there, or the
    // conversion would show the old pace.
    expect(cardToEdit({ ...record, card })!.player.pace).toBe(12);
  });
});
