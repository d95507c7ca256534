import { expect, test } from 'vitest';

import { FANTASY_SQUADS_DETAILS_QUERY } from '../app/api/documents/fantasySquads.ts';
import { button, field, sees } from './stage/accountSteps.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests({ seed: true });

test('a new user starts a squad, a fantasy squad and a quiz from the tab, which remembers its page', async () => {
  const { page } = await enter(stage, { as: (await stage.server.addUser()).id });
  await tab(page, 'Play').click();
  await sees(page, 'No squads yet!');
  await button(page, 'Create Squad').last().click();
  await screen(page, 'squad').waitFor();
  // The squad has no changes, so leaving asks nothing.
  await goBack(page);
  await screen(page, 'squad').waitFor({ state: 'hidden' });

  await tab(page, 'Card Quiz').click();
  await button(page, 'Play, 3').click();
  await screen(page, 'cardQuiz').waitFor();
  await goBack(page);
  await button(page, 'OK').click();

  await tab(page, 'Fantasy Squad').click();
  await page.reload();
  await tab(page, 'Play').click();
  await tab(page, 'Fantasy Squad')
    .and(page.getByRole('tab', { selected: true }))
    .waitFor();
  await button(page, 'Create fantasy squad').click();
  await sees(page, '1% tax on each trade');
  await button(page, 'NEXT').click();
  await button(page, 'PC').click();
  await screen(page, 'fantasySquad').getByText('100,000').waitFor();
});

test('a reward is taken and a pack opened, each once; its cards are placed and sold', async () => {
  const { id, authorId, name } = stage.server.services.db.get<Record<'id' | 'authorId' | 'name', string>>(
    `SELECT id, authorId, name FROM squads WHERE id IN (SELECT squadId FROM rewards) AND id IN (SELECT squadId FROM packs) ORDER BY id`,
  )!;
  const owner = stage.server.signInAs(authorId);
  const stored = async () => (await owner.ask(FANTASY_SQUADS_DETAILS_QUERY, { id })).squad[0]!;
  const inSquad = async () => (await stored()).cards.filter((card) => card.squadPosition !== 'res').length;
  const [before, placedBefore] = [await stored(), await inSquad()];
  const reward = before.rewards![0]!;

  const { page } = await enter(stage, { as: authorId });
  await tab(page, 'Play').click();
  await tab(page, 'Fantasy Squad').click();
  await button(page, new RegExp(`^${name}`)).click();
  await button(page, /rewards waiting/).click();

  stage.server.faults.add({ path: '/graphql', body: 'REDEEM_REWARD', status: 500 });
  await button(page, 'Redeem').click();
  await sees(page, 'Ooops..');
  await button(page, 'Redeem').dblclick();
  const packs = before.packs!.length + reward.packs.length;
  await button(page, `Packs, ${packs}`).click();
  expect((await stored()).coinsLeft).toBe(before.coinsLeft! + reward.coins);

  await button(page, /^1 x /).first().dblclick();
  await screen(page, 'bestPackPlayer').waitFor();
  const cards = screen(page, 'pack').getByTestId('pack-card');
  await cards.first().waitFor();
  expect((await stored()).packs).toHaveLength(packs - 1);

  // A pack is random, and may contain a player who is already in the squad.
  const held = (await stored()).cards;
  const isNew = ({ player }: (typeof held)[number]) =>
    held.filter((card) => card.player.name === player.name).length === 1;
  const newPlayer = held.find((card) => card.squadPosition === 'res' && isNew(card))!.player.name;
  // The second click of a double click hits the button of the next row.
  await cards
    .filter({ has: page.getByText(newPlayer, { exact: true }) })
    .getByRole('button', { name: 'Send to squad' })
    .dblclick({ delay: 40 });
  await expect.poll(inSquad).toBe(placedBefore + 1);
  expect(await page.getByText('already has this player').count()).toBe(0);
  await cards.first().getByRole('button', { name: 'Sell' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sell' }).click();
  await button(page, /^Sell all players/).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sell' }).click();

  await button(page, `Packs, ${packs - 1}`).waitFor();
  const after = await stored();
  expect(after.cards).toHaveLength(placedBefore + 1);
  await screen(page, 'fantasySquad').getByText(after.coinsLeft!.toLocaleString('en')).waitFor();
});

test('the search finds a community squad by its name; it is liked in its row and opens', async () => {
  const { id, name, likesCount } = stage.server.services.db.get<{
    id: string;
    name: string;
    likesCount: number;
  }>(
    'SELECT id, name, likesCount FROM squads WHERE NOT fantasy GROUP BY name HAVING count(*) = 1 ORDER BY created',
  )!;
  const { page } = await enter(stage, { as: (await stage.server.addUser()).id });
  await tab(page, 'Search').click();
  await tab(page, 'Squads').click();
  await button(page, 'Fantasy').click();
  await field(page, 'Search..').fill(name);
  const rows = page.getByTestId('squad-row').filter({ visible: true });
  await expect.poll(() => rows.count()).toBe(1);

  await rows.getByRole('checkbox', { name: `Like, ${likesCount}` }).click();
  await rows.getByRole('checkbox', { name: `Like, ${likesCount + 1}` }).waitFor();
  await expect
    .poll(() => stage.server.services.db.get('SELECT likesCount FROM squads WHERE id = :id', { id }))
    .toEqual({ likesCount: likesCount + 1 });
  await rows.getByText('Chemistry').click();
  await screen(page, 'squad').waitFor();
});
