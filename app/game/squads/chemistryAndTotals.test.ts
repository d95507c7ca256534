/*
 * Pins down the results of the squad calculations: chemistry in two models, its prediction and its
 * list, then the team's rating, stars and price. The helpers build cards whose club, league and
 * nation differ by slot, so two cards share only what a test gives them. `worked` runs the
 * chemistry calculation, with `counter` choosing the model, and `points` keeps just the numbers,
 * in the order of the cards.
 */
import { describe, expect, test } from 'vitest';

import { HERO_CLUB_ID, ICON_LEAGUE_ID } from '../players/cardFacts.ts';
import { calcPlayersChemistry, calcTeamChemistry, predictPlayersChemistry } from '../chemistry/chemistry.ts';
import { calcChemistryList } from '../chemistry/chemistryList.ts';
import type { ChemistryCard, ChemistryPlayer } from '../chemistry/counterChemistry.ts';
import { connectionsByName, formationByName } from '../pitch/formations.ts';
import { positionChemistry, teammatesChemistry } from '../chemistry/linkChemistry.ts';
import { squadPosition } from '../pitch/slots.ts';
import { calcTeamPrice } from './teamPrice.ts';
import { calcStarCount, calcTeamRating } from './teamRating.ts';

const formation = formationByName('433');
/**
 * The id alone makes a hero or an icon. A hero's club is therefore taken, while his league and
 * nation stay free for a test to set; an icon's league is taken in the same way.
 */
const hero = { club: HERO_CLUB_ID };
const icon = { league: ICON_LEAGUE_ID };
const oneTeam = { club: 'club', league: 'league', nation: 'nation' };

/** In position and with no shared club, league or nation, unless `player` says otherwise. */
function card(slot: number, player: Partial<ChemistryPlayer> = {}): ChemistryCard {
  // A position given by the test wins, then the one of the slot. 'ST' is for a slot that the
  // formation does not have. The card and its player get the same value, so they cannot disagree.
  const position = player.position ?? formation.cards[slot]?.pos ?? 'ST';
  return {
    squadPosition: squadPosition(slot),
    position,
    player: { position, club: `c${slot}`, league: `l${slot}`, nation: `n${slot}`, ...player },
  };
}

/**
 * Takes the slots from the formation, so the cards stand in their own positions unless `player`
 * sets another.
 */
const eleven = (player?: Partial<ChemistryPlayer>) => formation.cards.map(({ id }) => card(id, player));
const worked = (cards: ChemistryCard[], counter: boolean, nation = '', league = '') =>
  calcPlayersChemistry(cards, formation, connectionsByName('433'), counter, nation, league);
const points = (...args: Parameters<typeof worked>) => worked(...args).map(({ chemistry }) => chemistry);

describe('the counter model', () => {
  const league = { league: 'l' };
  const nation = { nation: 'n' };
  const club = { club: 'c' };

  // Two of a club earn a point, but a league needs three. A hero counts as two for his league, so
  // one teammate is enough: 2 + 1 = 3. An icon counts as two for his nation, so three others make
  // 5 and earn 2 points each. He also adds one to the leagues, but only to those already met:
  // after two cards of a league he completes the three, before them he does not. So the order of
  // the cards is part of the test. A substitute has undefined, not 0.
  test.each<[string, ChemistryCard[], (number | undefined)[]]>([
    ['two of a club', [card(0, club), card(1, club)], [1, 1]],
    ['two of a league', [card(0, league), card(1, league)], [0, 0]],
    ['three of a league', [card(0, league), card(1, league), card(2, league)], [1, 1, 1]],
    ['out of position', [card(0, club), card(1, { ...club, position: 'GK' })], [0, 0]],
    [
      'a second position',
      [card(0, club), card(10, { ...club, position: 'CB', altPositions: [{ id: 'GK' }] })],
      [1, 1],
    ],
    ['the bench', [card(0, club), card(11, club)], [0, undefined]],
    ['a hero counts twice for his league', [card(0, league), card(1, { ...league, ...hero })], [1, 3]],
    [
      'an icon counts twice for his nation',
      [...[0, 1, 2].map((slot) => card(slot, nation)), card(3, { ...nation, ...icon })],
      [2, 2, 2, 3],
    ],
    ['an icon after a league', [card(0, league), card(1, league), card(2, icon)], [1, 1, 3]],
    ['an icon before a league', [card(2, icon), card(0, league), card(1, league)], [3, 0, 0]],
  ])('%s', (_, cards, expected) => expect(points(cards, true)).toEqual(expected));

  test('the manager counts as one of his nation and one of his league', () => {
    // With the manager, the nation has 1 + 1 = 2 and the league 2 + 1 = 3, just enough for a point
    // each.
    expect(points([card(0, nation), card(1, league), card(2, league)], true, 'n', 'l')).toEqual([1, 1, 1]);
  });
});

describe('the prediction', () => {
  const club = { club: 'c' };
  // These two have a point each, so the team's total before a change is 2.
  const pair = [card(0, club), card(1, club)];

  // The three numbers are the candidate's own points, the total with him, and the change from the
  // pair's 2. A third of the club makes 3, so the change is 1. In slot 1 he replaces a teammate: a
  // stranger there also costs the other card its partner, so the total falls to 0 and the change
  // is -2.
  test.each<[string, number, Partial<ChemistryPlayer>, [personal: number, total: number, diff: number]]>([
    ['a third of the club', 2, club, [1, 3, 1]],
    ['one who cannot play there', 2, { ...club, position: 'GK' }, [0, 2, 0]],
    ['a substitute', 11, club, [0, 2, 0]],
    ["one of the club in a teammate's place", 1, club, [1, 2, 0]],
    ["a stranger in a teammate's place", 1, {}, [0, 0, -2]],
    ["one who cannot play there in a teammate's place", 1, { ...club, position: 'GK' }, [0, 0, -2]],
  ])('%s', (_, slot, ties, [personalChemistry, totalTeamChemistry, teamChemistryDiff]) => {
    const { player } = card(slot, ties);
    expect(predictPlayersChemistry(pair, [player], squadPosition(slot), formation, '', '')).toEqual([
      { ...player, personalChemistry, totalTeamChemistry, teamChemistryDiff },
    ]);
  });
});

describe('the chemistry list', () => {
  function rows(cards: ChemistryCard[], nation = '', league = '') {
    // Adds the season, which `card` does not set.
    const ofSeason = cards.map((one) => ({ ...one, player: { ...one.player, season: '25' } }));
    return calcChemistryList(ofSeason, formation, nation, league).map(
      ({ id, correct, wrong, chemistry }) => `${id} ${correct}+${wrong}=${chemistry}`,
    );
  }

  test('counts starters and manager, the best rows first', () => {
    // The league has two starters and the manager, so 3, with the misplaced keeper as the 1 after
    // the plus. The substitute gets no row. All three rows earn one point, and the league leads
    // with the higher count.
    const cards = [card(0, oneTeam), card(1, oneTeam), card(2, { ...oneTeam, position: 'GK' }), card(11)];
    expect(rows(cards, '', 'league')).toEqual(['league 3+1=1', 'club 2+1=1', 'nation 2+1=1']);
  });

  test('heroes and icons count double and get no club row, icons no league row', () => {
    // In l0 the hero counts 2 and the icon in position 1, while the misplaced icon is the 1 on the
    // wrong side. For nations the hero counts once and an icon twice, which is why n2 has 0+2.
    const cards = [card(0, hero), card(1, icon), card(2, { ...icon, position: 'GK' })];
    expect(rows(cards)).toEqual(['l0 3+1=1', 'n1 2+0=1', 'n0 1+0=0', 'n2 0+2=0']);
  });

  test("agrees with the cards when an icon helps the manager's league before any of its players", () => {
    // The icon comes before the only player of l1, but the manager has already brought that league
    // in: 1 + 1 + 1 = 3. Both calculations must agree on this.
    const cards = [card(0, icon), card(1)];
    expect(points(cards, true, '', 'l1')).toEqual([3, 1]);
    expect(rows(cards, '', 'l1')).toContain('l1 3+0=1');
  });
});

describe('the link model', () => {
  // The first argument is the card's position, the second the slot's. The fit runs here from 3 for
  // the same position down to -4.
  test.each([
    ['ST', 'ST', 3],
    ['ST', 'CF', 2],
    ['LWB', 'LW', 1],
    ['GK', 'CB', -4],
  ])('a %s in the slot of a %s fits %i', (position, slot, fit) => {
    expect(positionChemistry(position, slot)).toBe(fit);
  });

  // An icon is linked with a stranger by 1. The two heroes have a nation and the hero club id in
  // common, and their leagues differ. In the last row the clubs differ, yet the link is still 3.
  test.each<[Partial<ChemistryPlayer>, Partial<ChemistryPlayer>, number]>([
    [oneTeam, oneTeam, 3],
    [icon, {}, 1],
    [{ ...hero, nation: 'n' }, { ...hero, nation: 'n' }, 2],
    [{ ...oneTeam, ...hero }, oneTeam, 3],
  ])('%j and %j are linked with %i', (a, b, strength) => {
    expect(teammatesChemistry(card(0, a), card(1, b))).toBe(strength);
  });

  test('links, fit, loyalty and manager add up within 0 to 10', () => {
    const loyal = (cards: ChemistryCard[]) => cards.map((one) => ({ ...one, loyalty: true }));
    expect(points([card(0)], false)).toEqual([3]);
    expect(points(loyal([card(0)]), false, 'n0', 'l0')).toEqual([5]);
    expect(points(loyal([card(0, { position: 'GK' })]), false, 'n0')).toEqual([0]);
    // A Set of one value proves that all the cards have the same points. A shared league gives 9,
    // and with every tie, loyalty and the manager the result stops at 10.
    expect(new Set(points(eleven({ league: 'l' }), false))).toEqual(new Set([9]));
    expect(new Set(points(loyal(eleven(oneTeam)), false, 'nation'))).toEqual(new Set([10]));
  });
});

test('a team has 33 or 100 points at most', () => {
  // 11 × 3 = 33. In the link model 11 × 10 would be 110, so the total has to be capped at 100.
  expect(calcTeamChemistry(worked(eleven(oneTeam), true), true)).toBe(33);
  expect(calcTeamChemistry(worked(eleven(oneTeam), false), false)).toBe(100);
});

// A plain average over eleven places does not explain the incomplete teams: 850 / 11 is about 77,
// but 84 is expected, and 90 / 11 is about 8, but 15 is expected. The twelfth rating belongs to a
// substitute, so the 99 changes nothing. An empty team must give 0, not NaN.
test.each([
  [Array(11).fill(80), 80],
  [[...Array(10).fill(80), 90], 81],
  [Array(10).fill(85), 84],
  [[90], 15],
  [[...Array(11).fill(80), 99], 80],
  [[], 0],
])('the ratings %j make a team of %i', (ratings: number[], expected) => {
  const cards = ratings.map((rating, slot) => ({ squadPosition: squadPosition(slot), player: { rating } }));
  expect(calcTeamRating(cards)).toBe(expected);
});

test('stars grow in halves with the rating', () => {
  // The pairs 59 and 60, and 82 and 83, stand on either side of a step.
  expect([1, 2, 59, 60, 70, 74, 82, 83].map(calcStarCount)).toEqual([0, 0.5, 0.5, 1, 3, 3.5, 4.5, 5]);
});

test('a team costs what its tradable starters cost', () => {
  // There is no Xbox price and no season, so Xbox falls back to the PlayStation price: 2 × 1000,
  // against 2 × 1200 on PC.
  const player = { latestPsPrice: 1000, latestPcPrice: 1200 };
  const starter = { squadPosition: 'pos0', wlReward: false, tradable: true, player };
  // Each entry breaks one condition of `starter`, so a skipped check would raise the sum by a
  // whole card.
  const free = [{ wlReward: true }, { tradable: false }, { squadPosition: 'sub0' }];
  const cards = [starter, starter, ...free.map((change) => ({ ...starter, ...change }))];
  expect(['ps', 'xbox', 'pc'].map((platform) => calcTeamPrice(cards, platform))).toEqual([2000, 2000, 2400]);
});
