/*
 * Checks how filters are built, merged and removed, and which query variables a search makes of
 * them. The filters come from the real game tables through `FilterFactory`. The merge tests
 * compare names, and the query tests go through `variablesFor`, which fills in a default search.
 */
import { expect, test } from 'vitest';

import { SortOrder } from '../../game/enums';
import { leagues } from '../../game/tables';
import {
  FilterFactory,
  makePriceRangeFilter,
  makeRatingRangeFilter,
  mergeFilters,
  type PlayerFilterItem,
  PROPOSED,
  typedPriceFilter,
  withoutFilter,
} from './playerFilters';
import { makeFilterPlayerVariables, type PlayerSearch } from './playerVariables';

/**
 * This nation and the league below have the same id and differ only in type, so comparing ids
 * alone would mix them up.
 */
const denmark = FilterFactory.fromNation('13')!;
const league13 = FilterFactory.fromLeague('13')!;
const position = (code: string, proposed = false) => FilterFactory.fromPosition(code, proposed)!;
const ownPrice = makePriceRangeFilter(1500, 5000);
/**
 * `PROPOSED` as the image is what marks the price as proposed. `budget(150_000)` is named
 * '200-150K'.
 */
const budget = (coins: number) => makePriceRangeFilter(200, coins, PROPOSED);
const names = (filters: PlayerFilterItem[]) => filters.map(({ name }) => name);

// Each row has a title, the filters held, those joining and the names expected, in order. Two
// ratings replace each other although their ranges differ, because both have the key
// 'rating_rating'. When the user's price wins, the held list comes back unchanged, so '1.5K-5K'
// keeps its first place instead of moving to the end.
test.each([
  ['a league leaves the nation of its id alone', [denmark], [league13], ['Denmark', league13.name]],
  ['a filter that is added again moves to the end', [denmark, position('ST')], [denmark], ['ST', 'Denmark']],
  [
    'a rating replaces a rating',
    [makeRatingRangeFilter(70, 80), denmark],
    [makeRatingRangeFilter(85, 99)],
    ['Denmark', '85-99'],
  ],
  [
    "a proposed price gives way to the user's",
    [ownPrice, denmark],
    [budget(150_000)],
    ['1.5K-5K', 'Denmark'],
  ],
  ['a proposed price replaces a proposed one', [budget(900)], [budget(150_000)], ['200-150K']],
  ["the user's price replaces a proposed one", [budget(900)], [ownPrice], ['1.5K-5K']],
  [
    'proposed positions replace all positions',
    [position('CB'), denmark],
    [position('CF', true), position('ST', true)],
    ['Denmark', 'CF', 'ST'],
  ],
  ['other positions join them', [position('CB')], [position('ST')], ['CB', 'ST']],
])('%s', (_, held, joining, expected) => {
  expect(names(mergeFilters(held, joining))).toEqual(expected);
});

// The keys compared are 'league_13' and 'nation_13'.
test('removing a league keeps the nation of its id', () => {
  expect(withoutFilter([denmark, league13], league13)).toEqual([denmark]);
});

// The same club id is looked up in the first two leagues of the table, and only the league id
// differs between the two calls.
test('a club is found only in its own league', () => {
  const [home, other] = leagues;
  const { club_id, club_name } = home!.clubs[0]!;
  const clubId = String(club_id);
  expect(FilterFactory.fromClub({ clubId, leagueId: String(home!.league_id) })?.name).toBe(club_name);
  expect(FilterFactory.fromClub({ clubId, leagueId: String(other!.league_id) })).toBeUndefined();
});

// An empty second field means no upper limit, so 2000 and 0 reach up to 100,000,000. An empty
// first field needs no such step, since 0 is already the lowest minimum. Prices typed in the wrong
// order are swapped.
test.each([
  [50_000, 2000, { min: 2000, max: 50_000 }],
  [0, 2000, { min: 0, max: 2000 }],
  [2000, 0, { min: 2000, max: 100_000_000 }],
  [0, 0, undefined],
])('the typed prices %i and %i give %o', (first, second, range) => {
  // `range &&` lets undefined through, so the last row expects no filter at all. The other rows
  // compare just `min` and `max`.
  expect(typedPriceFilter(first, second)).toEqual(range && expect.objectContaining(range));
});

/**
 * The overrides are spread last, so a test names just the fields it is about.
 */
const variablesFor = (search: Partial<PlayerSearch>) =>
  makeFilterPlayerVariables({
    filters: [],
    sortOrder: SortOrder.Popular,
    season: '25',
    platform: 'ps',
    ...search,
  });

// `toStrictEqual` also rejects a `filter` key that is present but undefined, so this proves that
// the key is left out.
test('a search without filters has no condition', () => {
  expect(variablesFor({})).toStrictEqual({
    season: '25',
    orderBy: ['nodeRank_desc', 'latestPsPrice_desc', 'nameLowercase_desc'],
    first: 30,
    offset: 0,
  });
});

// The conditions come in a fixed order, whatever the order of the filters: here the nation is
// given last and comes first. The group 'LM,LW' is split and follows the single position ST.
test('conditions and order use the price field of the season and platform', () => {
  const wingers = { name: 'Left', type: 'commonpositions', id: 'LM,LW', image: '' };
  const filters = [wingers, position('ST'), ownPrice, makeRatingRangeFilter(80, 90), league13, denmark];
  expect(
    variablesFor({ filters, season: '22', platform: 'xbox', sortOrder: SortOrder.Expensive }),
  ).toMatchObject({
    filter: {
      AND: [
        { nation_in: ['13'] },
        { league_in: ['13'] },
        { rating_gte: 80 },
        { rating_lte: 90 },
        { latestXboxPrice_gte: 1500 },
        { latestXboxPrice_lte: 5000 },
        { position_in: ['ST', 'LM', 'LW'] },
      ],
    },
    orderBy: ['latestXboxPrice_desc', 'rating_asc', 'nameLowercase_desc'],
  });
});

// The main and the other positions share one OR condition, so matching either is enough.
test('other positions match where the squad allows them', () => {
  expect(variablesFor({ filters: [position('ST')], altPositions: true }).filter?.AND).toEqual([
    { OR: [{ position_in: ['ST'] }, { altPositions_some: { id_in: ['ST'] } }] },
  ]);
});

// Without a price filter the range is 200 to 100,000,000. A minimum of 0 is raised to 200, while
// 1500 is above the floor and stays.
test.each([
  [[], 200, 100_000_000],
  [[makePriceRangeFilter(0, 5000)], 200, 5000],
  [[ownPrice], 1500, 5000],
])('a fantasy search never goes below the minimum price (%#)', (filters, min, max) => {
  expect(variablesFor({ filters, fantasy: true, platform: 'pc' }).filter?.AND).toEqual([
    { latestPcPrice_gte: min },
    { latestPcPrice_lte: max },
  ]);
});
