// @vitest-environment happy-dom
import { act, type ReactElement } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, describe, expect, expectTypeOf, test, vi } from 'vitest';

import type { PlayerListShort } from '../api/generated/playerFragments';
import type { Card, CardList } from '../api/generated/squadFragments';
import { CardOption } from '../game/enums';
import type { ChemistryBonus } from '../game/tables';
import type { RegularCardProps, ShortCardProps } from './cardInputs';
import type { CardPlayer, CardSlot } from './cardRecords';
import { largePicture, PictureSize } from './largePictures';
import { RegularCard as Regular } from './RegularCard';
import { ShortCard as Short } from './ShortCard';

// This package is published for bundlers only.
vi.mock('expo-linear-gradient', () => ({
  // Joins the colours into one attribute, so that a test can compare a whole gradient as a single
  // string.
  LinearGradient: ({ colors }: { colors: string[] }) => <i data-gradient={colors.join(' ')} />,
}));
// Tints are painted on a canvas. Here the colour is just added to the URL.
vi.mock('../platform/pictures/useTintedUrl', () => ({
  // Without a colour the URL stays as it is, so '?tint=' in a picture's URL proves that a colour
  // was asked for.
  useTintedUrl: (url?: string, color?: string) => (url && color ? `${url}?tint=${color}` : url),
}));
vi.stubEnv('EXPO_PUBLIC_PICTURES_URL', 'https://store');
// React expects this flag wherever `act` is used, and warns about each update without it.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

type ElementName = keyof typeof CardOption & string;

// Elements can only be found by name in a card that takes taps.
const RegularCard = (props: RegularCardProps) => <Regular onPress={() => {}} {...props} />;
/**
 * The empty handler stands before the spread, so a test's own `onPress` replaces it. An explicit
 * `undefined` counts as a test's own value too and takes the taps away.
 */
const ShortCard = (props: ShortCardProps) => <Short onPress={() => {}} {...props} />;

const page = document.body.appendChild(document.createElement('div'));
const root = createRoot(page);
/**
 * All tests share one root. A second card of the same kind drawn in a test updates the mounted one
 * and keeps its state, while `null` unmounts it. That is why each test ends with `null`.
 */
const draw = (card: ReactElement | null) => act(() => root.render(card));
afterEach(() => draw(null));

const find = (name: ElementName) => page.querySelector<HTMLElement>(`[data-testid="card-${name}"]`);
/**
 * Gives `undefined` for a missing element, which a comparison can tell from an element without
 * text.
 */
const text = (name: ElementName) => find(name)?.textContent;
const picture = (name: ElementName) => find(name)?.querySelector('img')?.getAttribute('src');
/**
 * The URLs are in document order, so a pattern over the joined string can also check which picture
 * comes first.
 */
const pictures = () => [...page.querySelectorAll('img')].map((image) => image.getAttribute('src')).join(' ');
/**
 * Reads the opacity of the tap target's first child, since that is what fades, not the target. A
 * missing element throws here instead of passing as visible.
 */
const isTransparent = (name: ElementName) => getComputedStyle(find(name)!.firstElementChild!).opacity === '0';
const tap = (name: ElementName) => act(() => find(name)!.click());
/**
 * Nothing is laid out in this environment, so sizes come from the inline style. Two decimals are
 * kept to allow exact comparisons such as 198.61. A box without an inline size gives NaN.
 */
const sizeOf = (box: Element | null) =>
  (['width', 'height'] as const).map((side) =>
    Number(parseFloat((box as HTMLElement).style[side]).toFixed(2)),
  );

function playerOf(season: string, changes: Partial<CardPlayer> = {}): CardPlayer {
  // Compares strings, which agrees with the order of numbers only while seasons have two digits:
  // '9' would count as later than '24'.
  const generation = season >= '24' ? 'EAFC' : 'FUT';
  // `changes` come last, so a test can also blank a field with null. The six stats all differ, so
  // a number in a card's text tells which stat it came from.
  return {
    season,
    playerVersion: { image: 'gold', season, generation, textColor: 'navy', barColor: '#AA0000FF' },
    shortname: 'Élan',
    position: 'ST',
    rating: 91,
    nation: '18',
    league: '13',
    club: '9',
    avatar: 'https://faces/full.png',
    thumbAvatar: 'https://faces/thumb.png',
    imageWidth: 5,
    imageHeight: 5,
    pace: 81,
    shooting: 82,
    passing: 83,
    dribbling: 84,
    defending: 85,
    physical: 86,
    playstylePlusList: ['Rapid', 'Flair', 'Block'],
    ...changes,
  };
}

/**
 * The slot's 'CF' differs from the player's own 'ST', so a text shows which of the two a season
 * reads: 'CF' in season 21, 'ST' in season 17.
 */
const shortCard = (player: CardPlayer, slot: Partial<CardSlot> = {}) => ({
  player: { player, position: 'CF', ...slot },
  cardWidth: 100,
  cardHeight: 118,
});

// Checked by the compiler: cards accept the server's records unchanged.
expectTypeOf<PlayerListShort>().toExtend<CardPlayer>();
expectTypeOf<Card | CardList>().toExtend<CardSlot>();

describe('taps', () => {
  // Draws the card, clicks each element with a test id and returns what the handler received,
  // sorted because the order of elements is not under test. An element that reports twice is
  // listed twice and fails the comparison.
  function reports(card: (onPress: (...report: unknown[]) => void) => ReactElement) {
    const reported: string[] = [];
    // The enum turns the option back into its name, and a second argument follows after a colon,
    // as in 'Image:true'. Even an `undefined` passed as second argument would show, as 'Name:'.
    draw(card((option, ...flag) => reported.push([CardOption[option as CardOption], ...flag].join(':'))));
    for (const element of page.querySelectorAll<HTMLElement>('[data-testid^="card-"]'))
      act(() => element.click());
    return reported.sort();
  }
  // Joins and splits again, so that one argument may hold several names.
  const listed = (...names: string[]) => names.join(' ').split(' ').sort();
  // '$&' stands for the matched word, so 'Pace' becomes 'Pace PaceLabel'.
  const stats = 'Pace Shooting Passing Dribbling Defence Physical'.replace(/\w+/g, '$& $&Label');
  // In the oldest seasons the flag comes with all six of these elements, not just with the face.
  const oldest = 'Image:false Name:false Rating:false Position:false Nation:false Club:false';
  const column = 'Rating Position Nation Club';
  const newest = `${column} League Chemistry PlaystylePlus1 PlaystylePlus2 PlaystylePlus3`;

  // Each row has the season, the taps of the regular card and those of the short one. Season 14
  // adds the chemistry icon to the regular card alone, and no short card reports a stat.
  test.each([
    ['10', listed(oldest, stats), listed(oldest)],
    ['13', listed(oldest, stats), listed(oldest)],
    ['14', listed(oldest, stats, 'Chemistry'), listed(oldest)],
    ['21', listed('Image:true Name Chemistry', column, stats), listed('Image:true', column)],
    ['24', listed('Image:true Name', newest, stats), listed('Image:true Name', newest)],
    ['25', listed('Image:false Name', newest, stats), listed('Image:false', newest)],
  ])('season %s reports each of its elements', (season, regular, short) => {
    const player = playerOf(season);
    expect(reports((onPress) => <RegularCard player={player} chemistry="hawk" onPress={onPress} />)).toEqual(
      regular,
    );
    expect(reports((onPress) => <ShortCard {...shortCard(player)} onPress={onPress} />)).toEqual(short);
  });

  test.each(['10', '21', '24', '25'])('season %s shows the same when it takes no taps', (season) => {
    function shown(onPress?: () => void) {
      draw(<Regular player={playerOf(season)} chemistry="hawk" emptyAvatar emptyClub onPress={onPress} />);
      // Names can't be used to look things up in the form without taps, so both forms are compared
      // through the boxes around their pictures. Where such a box has no width of its own, the
      // size is that of its parent.
      const boxes = [...page.querySelectorAll('img')].map((image) => image.parentElement!);
      return {
        texts: page.textContent,
        pictures: pictures(),
        faded: boxes.map((box) => getComputedStyle(box).opacity === '0'),
        sizes: boxes.map((box) => sizeOf(box.style.width ? box : box.parentElement)),
      };
    }
    expect(shown(undefined)).toEqual(shown(() => {}));
  });

  test('the empty chemistry spot takes a tap in seasons 19 to 23 only', () => {
    expect(reports((onPress) => <RegularCard player={playerOf('21')} onPress={onPress} />)).toContain(
      'Chemistry',
    );
    expect(reports((onPress) => <RegularCard player={playerOf('25')} onPress={onPress} />)).not.toContain(
      'Chemistry',
    );
  });

  test.each(['21', '25'])(
    'while a face of season %s is edited, only its placeholder takes taps',
    (season) => {
      draw(<RegularCard player={playerOf(season)} avatarEditMode />);
      expect(find('Image')).toBeNull();
      draw(<RegularCard player={playerOf(season, { avatar: '' })} avatarEditMode />);
      expect(picture('Image')).toContain('face-placeholder');
    },
  );
});

describe('hiding', () => {
  const faded: ElementName[] = ['Image', 'Rating', 'Position', 'Nation', 'League', 'Club'];
  // `hideElements` takes enum values, so the names are converted. The list is frozen because tests
  // share it: a card that changed it would throw at once instead of upsetting a later test.
  const everything = Object.freeze(
    [...faded, 'Name', 'Stats', 'PlaystylePlus4'].map((name) => CardOption[name as ElementName]),
  );
  const emptied = {
    emptyAvatar: true,
    emptyNation: true,
    emptyClub: true,
    emptyLeague: true,
    emptyPosition: true,
  };

  test.each(['24', '25'])(
    'season %s fades what can be brought back by a tap and drops the rest',
    (season) => {
      const onPress = vi.fn();
      draw(<RegularCard player={playerOf(season)} hideElements={everything} emptyClub onPress={onPress} />);
      expect(faded.filter(isTransparent)).toEqual(faded);
      // 'Stats' and 'PlaystylePlus4' reach beyond the element of their own name: the list has
      // neither `Pace` nor `PlaystylePlus1`, yet both must be gone.
      expect([find('Name'), find('Pace'), find('PlaystylePlus1')]).toEqual([null, null, null]);
      tap('Nation');
      // The faded flag still answers, and the handler gets the option alone, with no second
      // argument.
      expect(onPress.mock.calls).toEqual([[CardOption.Nation]]);
    },
  );

  test.each(['24', '25'])('both cards of season %s honour what the editor has emptied', (season) => {
    const player = playerOf(season);
    for (const card of [
      <RegularCard key="regular" player={player} {...emptied} />,
      <ShortCard key="short" {...shortCard(player)} {...emptied} />,
    ]) {
      draw(card);
      // `Rating` is the one name in `faded` that has no emptied flag, so it must stay visible on
      // both cards.
      expect(faded.filter(isTransparent)).toEqual(['Image', 'Position', 'Nation', 'League', 'Club']);
    }
  });

  test('seasons 19 to 23 read the emptied flags but no hide list; older ones read neither', () => {
    // `League` is left out because season 21 has no such element, and `isTransparent` throws for a
    // missing one.
    const shown: ElementName[] = ['Image', 'Rating', 'Nation', 'Club', 'Name'];
    draw(<RegularCard player={playerOf('21')} hideElements={everything} {...emptied} />);
    // An emptied position is not faded but written as two spaces, so it is checked by its text.
    // `Rating` and `Name` stay visible although the hide list has both.
    expect([shown.filter(isTransparent), text('Position')]).toEqual([['Image', 'Nation', 'Club'], '  ']);
    draw(<RegularCard player={playerOf('16')} hideElements={everything} {...emptied} />);
    expect([shown.filter(isTransparent), text('Position')]).toEqual([[], 'ST']);
  });

  test.each([
    ['18', false],
    ['21', true],
    ['24', true],
    ['25', true],
  ])('season %s draws silhouettes: %s', (season, does) => {
    draw(<ShortCard {...shortCard(playerOf(season))} blur />);
    // A missing face gives `undefined` and fails either way, so `false` really means a face drawn
    // without a tint.
    expect(picture('Image')?.includes('?tint')).toBe(does);
  });
});

describe('texts', () => {
  // Of these seasons only 21 takes the custom physical label. The others keep the built-in one,
  // which changes from 'HEA' to 'PHY' between 14 and 15.
  test.each([
    ['10', 'Élan', 'HEA'],
    ['14', 'ÉLAN', 'HEA'],
    ['15', 'ÉLAN', 'PHY'],
    ['21', 'ÉLAN', 'GRIT'],
    ['24', 'Élan', 'PHY'],
  ])('season %s writes %s and %s', (season, name, label) => {
    draw(<RegularCard player={playerOf(season)} physicalLabel="GRIT" paceLabel="" />);
    expect([text('Name'), text('PhysicalLabel'), text('PaceLabel')]).toEqual([name, label, 'PAC']);
  });

  test.each([
    ['12', '81'],
    ['21', '81'],
    ['24', '70'],
  ])('a keeper of season %s with both kinds of stats dives %s', (season, diving) => {
    // For the first stat, `pace` is 81 and `gkdiving` 70: older seasons prefer the field stat,
    // season 24 the keeper's. `shooting` is null, so 71 is shown in all of them, and `speed` is
    // missing, so `passing` stays at 83. The labels are the keeper's whichever number is shown.
    draw(
      <RegularCard
        player={playerOf(season, { position: 'GK', gkdiving: 70, shooting: null, gkreflexes: 71 })}
      />,
    );
    expect((['Pace', 'Shooting', 'Passing', 'PaceLabel', 'PhysicalLabel'] as const).map(text)).toEqual([
      diving,
      '71',
      '83',
      'DIV',
      'POS',
    ]);
  });

  test('one chemistry bonus lifts the name and all stats', () => {
    // Only the first entry of a list counts, so the 4 for `pace` must have no effect, and an empty
    // list means no bonus. That leaves `shooting` as the only stat that can change.
    const bonus = (diffStat: number): ChemistryBonus => ({
      pace: [{ diffStat: 0 }, { diffStat: 4 }],
      passing: [],
      dribbling: [],
      defending: [],
      physical: [],
      shooting: [{ diffStat }],
    });
    // The tops of the name and of the box two levels above a stat, rounded to whole pixels.
    const tops = () =>
      [find('Name')!, find('Pace')!.parentElement!.parentElement!].map(({ style }) =>
        Math.round(parseFloat(style.top)),
      );
    draw(<RegularCard player={playerOf('25')} height={100} chemistryBonus={bonus(0)} />);
    expect([tops(), find('Shooting')!.parentElement!.textContent]).toEqual([[65, 71], 'SHO82']);
    // The bonus of 2 turns 82 into 84 with '+2' behind it, and both tops move up by 4: 65 to 61
    // and 71 to 67.
    draw(<RegularCard player={playerOf('25')} height={100} chemistryBonus={bonus(2)} />);
    expect([tops(), find('Shooting')!.parentElement!.textContent]).toEqual([[61, 67], 'SHO84+2']);
  });

  // In the text of season 24 the slot's position comes first, then the other position. Skill moves
  // and weak foot follow as '5*4', then the work rates cut to 'H/M', and the name last.
  test.each([
    ['24', 'CFCAML5*4H/MÉlan'],
    ['25', 'CFCAML5*4'],
    ['21', 'CF'],
    ['17', 'ÉLAN91ST'],
  ])('a short card of season %s reads %s', (season, words) => {
    const details = {
      altPositions: [{ id: 'CAM' }],
      skillsMoves: 5,
      weakFoot: 4,
      attWr: 'High',
      defWr: 'Medium',
    };
    draw(<ShortCard {...shortCard(playerOf(season, details))} />);
    // Cuts off a rating that opens the text. Season 17 starts with the name, so its rating stays
    // among the expected words.
    expect(page.textContent?.replace(/^91/, '')).toBe(words);
  });
});

describe('pictures', () => {
  // The design's season differs from the player's to show which one a picture's folder follows.
  // The flag goes by the player's season, and of the club badges only those of season 21 go by the
  // design's. `undefined` means that no badge is drawn, while season 21 puts the league's badge in
  // the place of club 114605.
  test.each([
    ['25', {}, 'nations/24/hd/18', 'clubs/25/9'],
    ['25', { club: 114605 }, 'nations/24/hd/18', undefined],
    ['24', { league: 2118 }, 'nations/24/hd/18', undefined],
    ['21', {}, 'nations/24/hd/18', 'clubs/20/9'],
    ['21', { club: 114605 }, 'nations/24/hd/18', 'leagues/20/13'],
    ['17', { club: 114605 }, 'nations/24/hd/18', 'clubs/17/114605'],
    ['11', {}, 'nations/11/18', 'clubs/11/9'],
  ])('season %s in a design of season 20, with %j, shows %s and %s', (season, changes, flag, badge) => {
    const player = playerOf(season, changes);
    draw(<RegularCard player={{ ...player, playerVersion: { ...player.playerVersion, season: '20' } }} />);
    expect([picture('Nation'), picture('Club')]).toEqual(
      [flag, badge].map((path) => path && `https://store/${path}.png`),
    );
  });

  test('season 10 has its flag behind the art, and an invisible one for the tap', () => {
    draw(<RegularCard player={playerOf('10')} />);
    // The pattern is anchored at the start, so the flag must be the first picture in the document
    // and the art the second.
    expect(pictures()).toMatch(/^\S+nations\/10\/18.png \S+cards\/10\/regular/);
    expect(isTransparent('Nation')).toBe(true);
  });

  test('the logo keeps its colours, except on the short card of seasons 19 to 23', () => {
    const tintedLogo = /logo-small\S*tint=navy/;
    for (const season of ['16', '21', '25']) {
      draw(<RegularCard player={playerOf(season)} chemistry="Kovira" />);
      // The mocked tint is added at the end of the URL, so a URL that ends in '.png' has none.
      expect(picture('Chemistry')).toMatch(/logo-small.png$/);
    }
    draw(<ShortCard {...shortCard(playerOf('21'), { chemistryStyle: 'Kovira' })} />);
    // Searches all pictures, because the chemistry icon on this short card has no tap target to
    // find it by.
    expect(pictures()).toMatch(tintedLogo);
    draw(<ShortCard {...shortCard(playerOf('25'), { chemistryStyle: '' })} />);
    expect(picture('Chemistry')).toMatch(/basic.png\?tint=navy/);
  });

  test("a card has its design's colour as background until its art is shown for the first time", () => {
    const player = playerOf('21');
    // The memory of shown art outlives the card, so this test needs an art name that no other test
    // here loads.
    const design = { ...player.playerVersion, image: 'night', barColor: '#102030' };
    const hasGround = () => page.innerHTML.includes('fill="#102030"');
    const card = <RegularCard player={{ ...player, playerVersion: design }} />;
    draw(card);
    expect(hasGround()).toBe(true);
    // The load event is sent by hand, to the first picture, which is the art.
    act(() => void page.querySelector('img')!.dispatchEvent(new Event('load')));
    expect(hasGround()).toBe(false);
    // Unmounting drops the card's own state, so what the next drawing remembers must be kept
    // outside the card.
    draw(null);
    draw(card);
    expect(hasGround()).toBe(false);
  });

  test('a card whose design has no such colour has no background, not a black one', () => {
    const player = playerOf('21');
    // This art has not been loaded by any test here. After a load the background would be missing
    // anyway and the test would prove nothing.
    const design = { ...player.playerVersion, image: 'plain', barColor: null };
    draw(<RegularCard player={{ ...player, playerVersion: design }} />);
    // An SVG path without a fill is painted black, so the path itself has to be absent.
    expect(page.querySelector('path')).toBeNull();
  });

  test('a short card of season 25 shows the name only with `username`', () => {
    const card = shortCard(playerOf('25', { shortname: 'Mira' }));
    draw(<ShortCard {...card} />);
    expect(page.textContent).not.toContain('Mira');
    draw(<ShortCard {...card} username />);
    expect(page.textContent).toContain('Mira');
  });

  test('a reward shows its own design on the short card, with a bar only while that is active', () => {
    const rewardVersion = { image: 'red', season: '21', barColor: '#112233CC', barActive: true };
    const player = playerOf('21', { rewardVersion });
    const bar = () => page.querySelector('i')?.dataset.gradient;
    draw(<ShortCard {...shortCard(player, { wlReward: true })} />);
    expect(pictures()).toMatch(/tiny\/red.png https:\/\/faces\/thumb.png/);
    // The bar keeps the first six digits of `barColor` and sets its own alpha at each of the five
    // stops, in place of the 'CC'.
    expect(bar()).toBe('#11223300 #11223390 #112233F0 #11223390 #11223320');
    // Without `wlReward` the player's own design returns. It has a `barColor` but no `barActive`,
    // so there is no bar.
    draw(<ShortCard {...shortCard(player)} fullAvatar />);
    expect(pictures()).toMatch(/tiny\/gold.png https:\/\/faces\/full.png/);
    expect(bar()).toBeUndefined();
  });
});

describe('sizes', () => {
  // Relies on the art being the first picture. That does not hold in season 10, where the flag
  // comes first.
  const artBox = () => sizeOf(page.querySelector('img')!.parentElement!.parentElement);

  // A full box in season 17 loses 30 each way, so 200 by 300 is drawn at 170 by 270. Width and
  // height fall back separately: a width of 100 alone still gets a height of 300.
  test.each([
    ['17', { width: 200, height: 300 }, [170, 270]],
    ['17', {}, [198.61, 300]],
    ['18', { width: 100 }, [100, 300]],
    ['21', { width: 0, height: 0 }, [214.66, 300]],
    ['25', {}, [216, 300]],
  ])('season %s in a box of %j is drawn at %j', (season, size, drawn) => {
    draw(<RegularCard player={playerOf(season)} {...size} />);
    expect(artBox()).toEqual(drawn);
  });

  test.each(['12', '21', '24', '25'])(
    'season %s sets no text in a box that is not measured yet',
    (season) => {
      draw(<ShortCard player={{ player: playerOf(season) }} cardWidth={0} cardHeight={0} username />);
      expect(page.textContent).toBe('');
    },
  );

  test('the short card of season 25 takes its height from its width', () => {
    draw(<ShortCard {...shortCard(playerOf('25'))} />);
    // The drawn height is above the 118 that was passed in, so it can't have been taken from
    // there.
    expect(artBox()).toEqual([85.84, 119.11]);
  });

  // At a width of 200 these starting sizes are 60, 55, 70 and 65 percent of it.
  test.each([
    ['16', [120, 120]],
    ['21', [110, 110]],
    ['24', [140, 140]],
    ['25', [130, 130]],
  ])('a face of season %s without sizes starts at %j, also in other hands', (season, size) => {
    // Both 0 and null have to count as a missing size.
    const player = playerOf(season, { imageWidth: 0, imageHeight: null });
    draw(<RegularCard player={player} width={200} />);
    expect(sizeOf(find('Image'))).toEqual(size);
    // The placement serves as a style just as it comes, so its width and height must equal those
    // of the card's own face, whose tap target is then gone.
    draw(<RegularCard player={player} width={200} renderImage={(place) => <b style={place} />} />);
    expect([sizeOf(page.querySelector('b')), find('Image')]).toEqual([size, null]);
  });

  test('a face without sizes moves once its picture has loaded, and a new picture starts afresh', () => {
    const onSetImageSize = vi.fn();
    const drawFace = (season: string, changes: Partial<CardPlayer>) =>
      draw(
        <RegularCard
          player={playerOf(season, { imageWidth: null, imageHeight: null, ...changes })}
          width={200}
          onSetImageSize={onSetImageSize}
        />,
      );
    function loadTallFace() {
      const image = find('Image')!.querySelector('img')!;
      // No picture is really decoded here, so its natural size is set by hand. Properties defined
      // this way can't be given other values later, and React may reuse the element, so each call
      // has to set the same numbers.
      Object.defineProperties(image, { naturalWidth: { value: 644 }, naturalHeight: { value: 900 } });
      // The event is sent twice to check that a second load of the same face is not reported
      // again.
      for (const _ of [1, 2]) act(() => void image.dispatchEvent(new Event('load')));
      return sizeOf(find('Image'));
    }
    drawFace('24', {});
    expect(loadTallFace()).toEqual([200, 300]);
    drawFace('24', { avatar: 'https://faces/next.png' });
    expect(sizeOf(find('Image'))).toEqual([140, 140]);
    // A record with sizes wins over the loaded shape, so the face stays a square of 140.
    drawFace('24', { avatar: 'https://faces/measured.png', imageWidth: 5, imageHeight: 5 });
    expect(loadTallFace()).toEqual([140, 140]);
    drawFace('25', {});
    expect(loadTallFace()).toEqual([130, 130]);
    // One call for all four faces: neither the repeated load, nor the measured face, nor season 25
    // may add another.
    expect(onSetImageSize.mock.calls).toEqual([[false]]);
  });
});

test.each(['10', '17', '21', '24', '25'])(
  'a card of season %s loads large pictures only inside `PictureSize`',
  (season) => {
    // The face is in the store here, since `largePicture` leaves the pictures of other hosts
    // alone.
    const card = <RegularCard player={playerOf(season, { avatar: 'https://store/faces/basic/1/m7.png' })} />;
    // Takes the first folder of each picture in the store, such as 'store/cards' or 'store/large'.
    const served = () => pictures().match(/store\/\w+/g)!;
    draw(card);
    const { length } = served();
    expect(served()).not.toContain('store/large');
    draw(<PictureSize value={largePicture}>{card}</PictureSize>);
    // The count from the first drawing is used again, so a picture that got lost fails the test
    // just like one that stayed small.
    expect(served()).toEqual(Array(length).fill('store/large'));
  },
);
