import { describe, expect, test } from 'vitest';

import { CardOption, ProfilesViewMode, SortOrder, SquadViewType } from './enums.ts';
import * as game from './tables.ts';

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
const distinct = (values: unknown[]) => new Set(values).size;

describe('formations', () => {
  test('there are 30, told apart by key and by title', () => {
    expect(distinct(game.formationCards.map(({ name }) => name))).toBe(30);
    expect(distinct(game.formationCards.map(({ title }) => title))).toBe(30);
  });

  test.each(game.formationCards)('$title has eleven slots, linked both ways', ({ name, cards }) => {
    const { conns } = game.connectionsByName(name);
    const linksOf = (slot: number) => conns.find(({ index_from }) => index_from === slot)!.index_to;
    expect(cards.map(({ id }) => id)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
    expect(cards[10]).toEqual({ id: 10, pos: 'GK', center: true, top: 75 });
    for (const { id, left, right, center } of cards) {
      expect([left, right, center].filter((place) => place !== undefined)).toHaveLength(1);
      expect(distinct([id, ...linksOf(id)])).toBe(linksOf(id).length + 1);
      expect(linksOf(id).length).toBeGreaterThanOrEqual(2);
      for (const other of linksOf(id)) expect(linksOf(other)).toContain(id);
    }
    expect(new Set(linksOf(10))).toEqual(
      new Set(cards.filter(({ pos }) => pos === 'CB').map(({ id }) => id)),
    );
  });

  test('in a back five with two holders, slot 6 is on the right', () => {
    expect(game.formationByName('5212').cards.slice(5, 8)).toEqual([
      { id: 5, pos: 'LWB', left: 0.5, top: 45 },
      { id: 6, pos: 'CB', right: 20, top: 53 },
      { id: 7, pos: 'CB', left: 20, top: 53 },
    ]);
  });

  test.each([
    ['4411-2', '4411-2'],
    ['3412', '3412'],
    ['4-4-2', '433'],
    ['', '433'],
    [undefined, '433'],
  ])('both lookups answer %j with %s', (key, found) => {
    expect([game.formationByName(key).name, game.connectionsByName(key).name]).toEqual([found, found]);
  });
});

describe('positions', () => {
  test('every outfield position has a marker and weights that sum to 1', () => {
    const outfield = game.playerAutoposition.map(({ player }) => player).filter((code) => code !== 'GK');
    expect(outfield).toHaveLength(16);
    expect(new Set(game.positionsCoordinates.map(({ name }) => name))).toEqual(new Set(outfield));
    for (const code of outfield) {
      expect(sum(Object.values(game.positionsFactor[code]))).toBeCloseTo(1, 10);
      expect(game.positionsFactor[code]).not.toHaveProperty('dribblingStat');
    }
  });

  test('switches and proposed filters hold the position itself, but are not the same lists', () => {
    for (const { player, card } of game.playerAutoposition) {
      expect(card).toContain(player);
      expect(game.initialFilters[player]).toEqual({ player, card: expect.arrayContaining([player]) });
    }
    const switches = game.playerAutoposition.find(({ player }) => player === 'CAM');
    expect(switches?.card).toEqual(['CDM', 'CM', 'CAM', 'CF', 'ST']);
    expect(game.initialFilters.CAM.card).toEqual(['CM', 'CDM', 'CAM', 'CF']);
  });
});

describe('chemistry', () => {
  test('each of the 19 field styles grades all 29 stats and stands in one group', () => {
    const grouped = game.chemistryStyleGroups.filter(({ isGK }) => !isGK).flatMap(({ styles }) => styles);
    expect(grouped).toHaveLength(19);
    expect(new Set(grouped)).toEqual(new Set(game.stylesList));
    for (const grades of Object.values(game.chemistryStyles)) expect(Object.keys(grades)).toHaveLength(29);
  });

  test('the weights of each face stat sum to 1', () => {
    for (const weights of [game.csStatsMultPL, game.statsMultGK]) {
      for (const stats of Object.values(game.detailedStats)) {
        expect(sum(stats.map((stat) => weights[stat]))).toBeCloseTo(1, 10);
      }
    }
  });

  test.each([
    ['sniper', 3, false, 'longshotsaccuracy', 80, 12],
    ['Sniper', 2, false, 'longshotsaccuracy', 80, 8],
    ['sniper', 1, false, 'longshotsaccuracy', 80, 3],
    ['sniper', 3, false, 'longshotsaccuracy', 95, 4],
    ['sniper', 0, false, 'longshotsaccuracy', 80, 0],
    ['sniper', 4, false, 'longshotsaccuracy', 80, 0],
    ['sniper', 3, true, 'longshotsaccuracy', 80, 0],
    ['engine', 2, false, 'balance', 80, 4],
    ['engine', 2, false, 'acceleration', 80, 2],
    ['basic', 1, true, 'acceleration', 50, 1],
    ['basic', 1, true, 'sprintspeed', 50, 0],
    ['GK Basic', 3, true, 'gkdiving', 80, 4],
    ['Kovira', 3, false, 'sprintspeed', 80, 0],
    [undefined, 3, false, 'sprintspeed', 80, 0],
  ] as const)(
    '%s at level %i (keeper: %s) raises %s of %i by %i',
    (style, level, isGK, stat, value, boost) => {
      expect(game.statBoost({ style, level, isGK }, stat, value)).toBe(boost);
    },
  );

  test.each([
    [{ style: 'hunter', level: 3, isGK: false }, 80, 9], // 78 × 0.45 + 98 × 0.55
    [{ style: 'wall', level: 3, isGK: false }, 70, 11], // 70 × 0.45 + 90 × 0.55
    [{ style: 'wall', level: 3, isGK: true }, 70, 9], // 70 × 0.55 + 90 × 0.45
    [{ style: 'hunter', level: 3, isGK: false }, 95, 0],
    [{ style: 'hunter', level: 0, isGK: false }, 70, 0],
    [{ style: '', level: 3, isGK: false }, 70, 0],
  ])('%j raises a pace of %i by %i', (chemistry, pace, boost) => {
    expect(game.faceStatBoost(chemistry, 'pace', { pace, acceleration: 70, sprintspeed: 90 })).toBe(boost);
  });
});

test('34 playstyles are described, each with a Plus form', () => {
  const { plainPlaystyles: names, playstyles } = game;
  expect(Object.keys(playstyles)).toHaveLength(68);
  expect([names.length, names[0], names.at(-1)]).toEqual([34, 'Incisive Pass', 'Quick Reflexes']);
  expect(names.filter((name) => playstyles[name] === playstyles[`${name} Plus`])).toEqual([
    'Far Throw',
    'Footwork',
    'Cross Claimer',
    'Rush Out',
  ]);
  expect(Object.values(playstyles).filter(({ length }) => length < 43 || length > 175)).toEqual([]);
});

describe('nations, leagues and clubs', () => {
  test('ids are unique, and no club plays in two leagues', () => {
    expect(distinct(game.nations.map(({ country_id }) => country_id))).toBe(212);
    expect(distinct(game.nations.map(({ flagCode }) => flagCode))).toBe(212);
    expect(distinct(game.leagues.map(({ league_id }) => league_id))).toBe(48);
    expect(game.leagues.flatMap(({ clubs }) => clubs)).toHaveLength(744);
    expect(Object.keys(game.clubs)).toHaveLength(744);
  });

  test('rows are found by the exact text of their id', () => {
    expect(game.nationById('219')?.country_name).toBe('Kosovo');
    expect([game.leagueById('32')?.clubs.length, game.leagueById('2179')?.clubs.length]).toEqual([16, 6]);
    expect(game.clubById('112658')).toMatchObject({ club_name: 'Icons', league_id: 2118 });
    expect(game.clubInLeague('111326', '1014')?.club_name).toBe('Liverpool');
    expect(game.clubInLeague('9', '1014')).toBeUndefined();
    for (const id of ['018', '013', '09', ' 9', '', 'constructor', game.HERO_CLUB_ID, undefined]) {
      expect([game.nationById(id), game.leagueById(id), game.clubById(id)].filter(Boolean)).toEqual([]);
    }
  });

  test('the popular filters name rows of these tables', () => {
    const names = {
      position: (id: string) => id,
      nation: (id: string) => game.nationById(id)?.country_name,
      league: (id: string) => game.leagueById(id)?.league_name,
      club: (id: string) => game.clubById(id)?.club_name,
    };
    for (const { type, id, name } of game.popularFilters) expect(names[type](id)).toBe(name);
  });
});

test('the enum numbers that devices store never change', () => {
  const names = (numbered: object) => Object.entries(numbered).filter(([key]) => /^\d/.test(key));
  const listed = (numbered: object) =>
    names(numbered)
      .map((pair) => pair.join(' '))
      .join(', ');
  expect(listed(SortOrder)).toBe('1 New, 2 HighRating, 3 LowRating, 4 Expensive, 5 Cheap, 6 Popular');
  expect(listed(ProfilesViewMode)).toBe('0 AllTime, 1 Daily, 2 Weekly, 3 Monthly, 4 Summer, 5 EventMode');
  expect(listed(SquadViewType)).toBe('1 New, 2 View, 3 Edit');
  expect([CardOption.Image, CardOption.Pace, CardOption.League, CardOption[26]]).toEqual([
    0,
    7,
    21,
    'PlaystylePlus4',
  ]);
});

test('placeholders stand for concealed stats', () => {
  expect([-1, -2, -3, 0, 91, null].map(game.formatPlayerStat)).toEqual([' ', '??', '???', '0', '91', '']);
});
