import { expect, test } from 'vitest';

import { button } from '../stage/accountSteps.ts';
import { appForTests } from '../stage/appForTests.ts';
import { screen } from '../stage/appSteps.ts';
import { centreOf, drag } from '../stage/dragSteps.ts';
import {
  apply,
  choosePlayer,
  controls,
  difference,
  layers,
  openEditor,
  panel,
  panelAtRest,
  pressMenu,
} from './editorSteps.ts';

const stage = await appForTests({ seed: true });

test('a saved squad is added to the panel, edited only there, and applied as shown', async () => {
  const { db } = stage.server.services;
  const squad = db.get<{ id: string; authorId: string; name: string }>(
    'SELECT id, authorId, name FROM squads WHERE NOT fantasy AND newChemistry',
  )!;
  const stored = () => db.all('SELECT * FROM squad_cards WHERE squadId = :id', { id: squad.id });
  const before = stored();
  const post = { color: '#102040', size: { width: 4, height: 5 } };
  const { page, errors } = await openEditor(stage, { as: squad.authorId, post });
  const slots = layers(page).getByRole('button', { name: /^\+/ });
  const cards = layers(page).getByRole('button', { name: /^[^+]/ });

  await pressMenu(page, 'squad');
  await button(page, 'Existing Squad').click();
  await screen(page, 'squadSelector').getByText(squad.name).first().click();
  await expect.poll(() => cards.count()).toBe(11);

  await cards.last().click();
  await button(page, 'Remove').click();
  await expect.poll(() => cards.count()).toBe(10);
  await pressMenu(page, 'version');
  await pressMenu(page, 'manager');
  const size = controls(page).getByRole('slider');
  await pressMenu(page, 'card size');
  await size.waitFor();
  await pressMenu(page, 'card size');
  await size.waitFor({ state: 'detached' });
  await slots.first().click();
  await choosePlayer(page, 5);
  await screen(page, 'editor').waitFor();

  // A drag that begins on a card moves the whole layer, and presses nothing.
  const from = await centreOf(cards.first());
  await drag(page, from, { x: from.x + 60, y: from.y - 20 });
  await expect.poll(async () => (await centreOf(cards.first())).y).toBeLessThan(from.y - 10);
  // The panel must not scroll, as it otherwise would when the Tab key focuses a card outside it.
  const scrolled = (view: Element) => (view.scrollBy(9, 0), view.scrollLeft);
  expect(await panel(page).evaluate(scrolled)).toBe(0);
  await cards.last().click();
  await button(page, 'Remove').click();
  await slots.waitFor();
  await pressMenu(page, 'close');
  // Otherwise, the controls for editing would be in the post.
  expect(await slots.count()).toBe(0);
  const shown = await panelAtRest(page);
  await apply(page);
  await expect.poll(async () => difference(shown, await panel(page).screenshot())).toBeLessThan(0.01);
  expect(stored()).toEqual(before);
  expect(errors).toEqual([]);
});
