import { expect, test } from 'vitest';

import { DAY } from '../base/durations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { addCard } from '../testing/socialActs.ts';
import { runDailyJob } from './dailyJob.ts';

const server = await serverForEachTest();

test('the prices change each day, also without any requests', async () => {
  const { db, clock } = server.services;
  addCard(server, { id: '7', worth: 100_000 });
  runDailyJob(server.services);
  const price = () => db.get('SELECT latestPsPrice FROM players');
  const yesterdays = price();
  clock.advance(DAY);
  await expect.poll(price, { timeout: 10_000 }).not.toEqual(yesterdays);
});
