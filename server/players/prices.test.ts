import { expect, test } from 'vitest';

import {
  PLAYER_DAILY_PC_PRICE_QUERY,
  PLAYER_DAILY_PS_PRICE_QUERY,
  REFRESH_PLAYERS_PRICES_QUERY,
} from '../../app/api/documents/prices.ts';
import { currentSeason } from '../../app/game/seasons.ts';
import { DAY } from '../base/durations.ts';
import { gameServer } from '../testing/gameServer.ts';

const game = gameServer();
const season = currentSeason;

const latest = async (id: string) =>
  (
    await game.ana.ask(REFRESH_PLAYERS_PRICES_QUERY, {
      filter: { AND: [{ id_in: [id, 'none'] }, { season }] },
    })
  ).players;

test('the chart has a price for each day and ends at the latest one, also after days have passed', async () => {
  const { id } = game.players("version = 'icon_gold_rare'")[0]!;
  const range = { playerId: id, season, startDate: '2031-1-13', endDate: '2031-02-1' };
  const charts = async () => ({
    ps: (await game.ana.ask(PLAYER_DAILY_PS_PRICE_QUERY, range)).prices,
    pc: (await game.ana.ask(PLAYER_DAILY_PC_PRICE_QUERY, range)).prices,
  });

  const before = await charts();
  expect(before.ps.map(({ timestamp }) => timestamp.formatted)).toEqual(
    ['13', '14', '15'].map((date) => `2031-01-${date}T00:00:00.000Z`),
  );
  expect(await latest(id)).toEqual([
    { id, season, latestPsPrice: before.ps[2]!.value, latestPcPrice: before.pc[2]!.value },
  ]);

  await game.pass(2 * DAY);
  const after = await charts();
  expect(after.ps.slice(0, 3)).toEqual(before.ps);
  expect(after.ps[4]!.value).not.toBe(before.ps[2]!.value);
  expect(await latest(id)).toMatchObject([
    { latestPsPrice: after.ps[4]!.value, latestPcPrice: after.pc[4]!.value },
  ]);
});

test('there are no prices before a card was released, nor for one that cannot be traded', async () => {
  const chart = async (playerId: string, startDate = '2022-9-23') =>
    (await game.ana.ask(PLAYER_DAILY_PS_PRICE_QUERY, { playerId, season, startDate, endDate: '2031-01-15' }))
      .prices;
  const special = game.players("version = 'if_gold_rare' AND worth > 0")[0]!;
  const released = new Date(special.addedOn).toISOString().slice(0, 10);
  expect((await chart(special.id))[0]!.timestamp.formatted).toContain(released);
  expect(await chart(game.players('worth = 0')[0]!.id)).toEqual([]);
  expect(await chart('none')).toEqual([]);
  await expect(chart(special.id, 'yesterday')).rejects.toThrow('Write the day');
});
