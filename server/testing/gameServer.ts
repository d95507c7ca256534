import { afterAll, beforeAll, beforeEach } from 'vitest';

import { currentSeason } from '../../app/game/seasons.ts';
import { Random } from '../base/Random.ts';
import { HOUR } from '../base/durations.ts';
import { readPlayers, type Player } from '../players/players.ts';
import { runDailyJob } from '../squads/dailyJob.ts';
import { fillPlayers } from '../seed/game/fillGame.ts';
import { startTestServer, type TestServer } from './testServer.ts';
import type { TestUser } from './TestUser.ts';

/** A Wednesday at noon: prices change at night, and no test lasts that long. */
export const gameTime = Date.UTC(2031, 0, 15) + 12 * HOUR;

/** Gives each test of a file a server with only the seed data's players and two verified users. */
export function gameServer() {
  const game = {} as { server: TestServer; ana: TestUser; ben: TestUser };

  beforeAll(async () => {
    game.server = await startTestServer();
    game.server.services.clock.set(gameTime);
    // Otherwise the daily job could run in the middle of a test.
    game.server.services.jobRunner.close();
    fillPlayers(game.server.services, new Random('game'));
  });
  afterAll(() => game.server.close());

  let usersAdded = 0;
  beforeEach(async () => {
    const { db, clock, settings } = game.server.services;
    db.run('DELETE FROM users');
    clock.set(gameTime);
    settings.write({});
    runDailyJob(game.server.services);
    game.ana = await game.server.addUser('verified', `ana_${++usersAdded}`);
    game.ben = await game.server.addUser('verified', `ben_${usersAdded}`);
  });

  return Object.assign(game, {
    /** Returns cards of the current season, best first. */
    players: (condition = 'worth > 0'): Player[] =>
      readPlayers(
        game.server.services.db,
        `SELECT * FROM players WHERE season = :currentSeason AND ${condition} ORDER BY rating DESC, id`,
        { currentSeason },
      ),
    async pass(time: number) {
      game.server.services.clock.advance(time);
      runDailyJob(game.server.services);
      await Promise.all([game.ana.renewToken(), game.ben.renewToken()]);
    },
    setCoins(user: TestUser, coins: number) {
      game.server.services.db.run('UPDATE users SET coins = :coins WHERE id = :id', { id: user.id, coins });
    },
  });
}
