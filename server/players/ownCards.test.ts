import { beforeEach, describe, expect, test } from 'vitest';

import {
  ADD_PLAYER_VERSION,
  DELETE_PLAYER_VERSION,
  SHARE_PLAYER_VERSION,
} from '../../app/api/documents/designs.ts';
import {
  EDIT_PLAYER,
  PLAYER_SEASONS,
  PLAYER_VERSIONS_BY_ID_QUERY,
  SET_PLAYER_VERSION,
  USER_PLAYERS,
} from '../../app/api/documents/players.ts';
import { CURRENT_USER_QUIZ_STATE } from '../../app/api/documents/users.ts';
import type { PlayerEditInput } from '../../app/api/generated/players.ts';
import { ownSeasonOf } from '../../app/game/seasons.ts';
import { gameServer, gameTime } from '../testing/gameServer.ts';
import { giveCard } from './ownCards.ts';
import type { Player, PlayerKey } from './players.ts';

const game = gameServer();
let model: Player;
let key: PlayerKey;

beforeEach(() => {
  model = game.players("version = 'gold_rare' AND position = 'CM' AND league = '13'")[0]!;
  key = giveCard(game.server.services.db, game.ana.id, model, gameTime);
});

const card = async () => (await game.ben.ask(USER_PLAYERS, { id: game.ana.id })).players[0]!;
const coins = async () => (await game.ana.ask(CURRENT_USER_QUIZ_STATE)).user!.coins;
const edit = (operation: string, price: number, input: PlayerEditInput = {}, user = game.ana) =>
  user.ask(EDIT_PLAYER, { ...key, operation, price, input });

test("a user's card is separate from the game's card and from other users' copies", async () => {
  giveCard(game.server.services.db, game.ben.id, model, gameTime);
  expect(await card()).toMatchObject({
    season: ownSeasonOf(model.season),
    untradeable: true,
    owner: { id: game.ana.id },
  });
  const versions = await game.ben.ask(PLAYER_VERSIONS_BY_ID_QUERY, { playerId: key.id, season: key.season });
  expect(versions.players).toMatchObject([
    { ...key, playerVersion: { id: 'gold_rare', season: model.season } },
  ]);
  const career = await game.ben.ask(PLAYER_SEASONS, { globalId: model.globalId });
  expect(career.players.filter(({ owner }) => owner)).toEqual([]);
});

describe('a paid edit', () => {
  const face = 'https://pictures.example/face.png';

  test.each<[string, number, PlayerEditInput, object]>([
    ['playerPosition', 50, { position: 'ST' }, { position: 'ST' }],
    ['playerNation', 30, { nation: '219' }, { nation: '219' }],
    [
      'playerClub',
      40,
      { club: '241', league: '2118' },
      { club: '241', league: '53', clubDetails: { name: 'FC Barcelona' } },
    ],
    ['playerClub', 40, { club: '114605' }, { club: '114605', league: '13' }],
    ['playerName', 90, { shortname: '   ', position: 'GK' }, { shortname: '   ', position: 'CM' }],
    [
      'playerAvatar',
      130,
      { avatar: face, imageWidth: 300.4, imageHeight: 400 },
      { avatar: face, thumbAvatar: face, imageWidth: 300 },
    ],
  ])(
    '%s for %i with %j changes only what the user has paid for',
    async (operation, price, input, expected) => {
      const owner = { id: game.ana.id, coins: 500 - price };
      expect(await edit(operation, price, input)).toEqual({ player: { ...key, owner } });
      expect(await card()).toMatchObject(expected);
    },
  );

  test.each<[string, number, PlayerEditInput, string]>([
    ['playerNation', 1, { nation: '18' }, 'not the price'],
    ['playerNation', 30, { nation: '2' }, "isn't allowed"],
    ['playerPosition', 50, {}, "isn't allowed"],
    ['playerName', 90, { shortname: 'Thirteen long' }, "isn't allowed"],
    ['playerAvatar', 130, { avatar: 'file:///face.png' }, "isn't allowed"],
    ['constructor', 0, {}, 'no such edit'],
  ])('%s for %i with %j is refused and costs nothing', async (operation, price, input, message) => {
    await expect(edit(operation, price, input)).rejects.toThrow(message);
    expect(await coins()).toBe(500);
  });

  test("is only for the owner, and not possible for the game's cards", async () => {
    await expect(edit('playerNation', 30, { nation: '18' }, game.ben)).rejects.toThrow('Only its owner');
    key = { season: model.season, id: model.id };
    await expect(edit('playerNation', 30, { nation: '18' })).rejects.toThrow('Only its owner');
  });

  test('costs the price in the settings, and two edits at once do not spend the same coins', async () => {
    game.server.services.settings.write({ nationChangePrice: 500 });
    const results = await Promise.allSettled(
      ['18', '54'].map((nation) => edit('playerNation', 500, { nation })),
    );
    expect(results.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
    expect(await coins()).toBe(0);
  });
});

describe('a new design', () => {
  const setDesign = (versionId: string, versionSeason: string) =>
    game.ana.ask(SET_PLAYER_VERSION, { ...key, versionId, versionSeason });

  test('can be set once for each payment', async () => {
    await expect(setDesign('hero_gold_rare', model.season)).rejects.toThrow('Pay for');
    await edit('playerVersion', 250);
    await expect(setDesign('hero_gold_rare', '18')).rejects.toThrow('another season');
    // The user has left the screen and starts again.
    await edit('playerVersion', 250);
    expect(await setDesign('hero_gold_rare', model.season)).toEqual({ player: key });
    await expect(setDesign('icon_gold_rare', model.season)).rejects.toThrow('Pay for');
    expect(await coins()).toBe(250);
    expect(await card()).toMatchObject({ version: 'hero_gold_rare', playerVersion: { name: 'Hero' } });
  });

  test('from the store must be shared with the user, and is replaced if it is deleted', async () => {
    const season = ownSeasonOf(model.season);
    const version = { season, name: 'Neon', image: 'neon', textColor: '#fff', access: 'store' };
    const { id } = (await game.ben.ask(ADD_PLAYER_VERSION, { version })).addPlayerVersion;
    await edit('playerVersion', 250);
    await expect(setDesign(id, season)).rejects.toThrow('not shared');
    await game.ben.ask(SHARE_PLAYER_VERSION, { id, season, userIds: [game.ana.id] });
    await setDesign(id, season);
    expect(await card()).toMatchObject({ version: id, playerVersion: { ...version, custom: true } });
    await game.ben.ask(DELETE_PLAYER_VERSION, { id, season });
    expect((await card()).playerVersion.id).toBe('gold_rare');
  });
});
