import { expect, test } from 'vitest';

import { editorBackground } from '../../server/pictures/pictureUrls.ts';
import { regulars } from '../../server/seed/community/people.ts';
import { editorDocument, type Layer, solid } from '../../server/seed/library/layerRecords.ts';
import { button } from '../stage/accountSteps.ts';
import { appForTests } from '../stage/appForTests.ts';
import { enter, screen, tab } from '../stage/appSteps.ts';
import { largePhone } from '../stage/browser.ts';
import { centreOf, drag } from '../stage/dragSteps.ts';
import { walk } from '../stage/tourSteps.ts';
import {
  apply,
  choosePlayer,
  colorAt,
  controls,
  difference,
  layers,
  openDraft,
  openEditor,
  panel,
  panelAtRest,
  post,
  pressMenu,
  typeText,
} from './editorSteps.ts';

const stage = await appForTests({ seed: true });

test('a post with every kind of layer looks like the panel', async () => {
  const squad = stage.server.services.db.get<{ authorId: string; name: string }>(
    'SELECT authorId, name FROM squads WHERE NOT fantasy AND newChemistry',
  )!;
  const seed = {
    gradient: { start: '#23074d', end: '#cc5333', direction: 90 },
    // With an even height, the panel's edges are on whole pixels.
    size: { width: 430, height: 644 },
  };
  const { page, errors } = await openEditor(stage, { as: squad.authorId, post: seed, viewport: largePhone });

  /**
   * Shrinks the newest layer with the wheel, moves it to a position in fractions of the panel, and deselects
   * it.
   */
  async function place(count: number, across: number, down: number, notches = 0) {
    await expect.poll(() => layers(page).count()).toBe(count);
    await layers(page).last().hover();
    for (let notch = 0; notch < notches; notch++) await page.mouse.wheel(0, 100);
    const { x, y, width, height } = (await panel(page).boundingBox())!;
    await drag(page, await centreOf(layers(page).last()), { x: x + across * width, y: y + down * height });
    await pressMenu(page, 'close');
  }

  await pressMenu(page, 'squad');
  await button(page, 'Existing Squad').click();
  await screen(page, 'squadSelector').getByText(squad.name).first().click();
  await place(1, 0.74, 0.76, 5);

  await pressMenu(page, 'player');
  await choosePlayer(page, 0);
  await place(2, 0.17, 0.2, 4);

  await pressMenu(page, 'player');
  await choosePlayer(page, 1);
  await pressMenu(page, 'edit');
  await button(page, 'Edit').last().click();
  await screen(page, 'cardEditor').getByTestId('layer-2').waitFor();
  await button(page, 'Next').click();
  await screen(page, 'cardEditor').waitFor({ state: 'detached' });
  await place(3, 0.8, 0.2);

  const chooser = page.waitForEvent('filechooser');
  await pressMenu(page, 'image');
  await page.getByTestId('bottom-sheet').getByLabel('photo', { exact: true }).click();
  const buffer = Buffer.from(await (await fetch(stage.server.url + editorBackground(0).url)).arrayBuffer());
  await (await chooser).setFiles({ name: 'a.jpg', mimeType: 'image/jpeg', buffer });
  await pressMenu(page, 'border');
  await place(4, 0.26, 0.72, 1);

  await pressMenu(page, 'shape');
  await controls(page).getByLabel('star').click();
  await pressMenu(page, 'shadow');
  await place(5, 0.47, 0.1, 9);

  for (const [count, text, down] of [
    [6, 'Goal of the week ⚽', 0.42],
    [7, 'Гол! Żółć', 0.5],
  ] as const) {
    await pressMenu(page, 'text');
    await typeText(page, text);
    await pressMenu(page, count === 6 ? 'background' : 'stroke');
    await place(count, 0.4, down);
  }

  const shown = await panelAtRest(page);
  // The selection frame must not be in the picture.
  await layers(page).nth(4).click();
  await page.getByTestId('selection').waitFor();
  await apply(page);
  const posted = await post(stage, page);
  expect(await difference(shown, posted)).toBeLessThan(0.01);
  expect(errors).toEqual([]);
});

test('layers above a squad are shown and posted, also with several squads', async () => {
  const panelSize = { width: 360, height: 450 };
  const cells = Array.from({ length: 20 }, (_, index) => ({
    x: 20 + (index % 4) * 80,
    y: 20 + Math.floor(index / 4) * 80,
    color: [240, index * 12, 60],
  }));
  const pairs = cells.map(({ x, y, color }): Layer[] => [
    { section: 'squad', frame: [x, y, 80, 80], fields: { squad: { formation: '442', cards: [] } } },
    {
      section: 'shape',
      frame: [x + 20, y + 20, 40, 40],
      fields: { type: 'rect', fill: solid(`#${Buffer.from(color).toString('hex')}`) },
    },
  ]);
  const draft = editorDocument(panelSize, solid('#102040'), pairs.flat());
  const { page, errors } = await openDraft(stage, draft, { as: regulars[0]!.id });
  await expect.poll(() => layers(page).count()).toBe(2 * cells.length);
  const shown = await panelAtRest(page);
  await apply(page);
  for (const picture of [shown, await post(stage, page)]) {
    for (const { x, y, color } of cells) {
      const found = await colorAt(picture, (x + 40) / panelSize.width, (y + 40) / panelSize.height);
      expect(Math.max(...color.map((part, at) => Math.abs(part - found[at]!)))).toBeLessThan(12);
    }
  }
  expect(errors).toEqual([]);
});

/** Runs in the page. */
function withoutWebGl() {
  HTMLCanvasElement.prototype.getContext = new Proxy(HTMLCanvasElement.prototype.getContext, {
    apply: (getContext, canvas, options) =>
      options[0].startsWith('webgl') ? null : Reflect.apply(getContext, canvas, options),
  });
}

test('the editor also draws in a browser without WebGL', async () => {
  const { page, errors } = await openEditor(stage, {
    as: regulars[0]!.id,
    prepare: (page) => page.addInitScript(withoutWebGl),
  });
  await pressMenu(page, 'shape');
  await controls(page).getByLabel('rect', { exact: true }).click();
  await pressMenu(page, 'close');
  const shown = await panelAtRest(page);
  expect((await colorAt(shown, 0.5, 0.5))[1]).toBeGreaterThan(200);
  await apply(page);
  expect(await difference(shown, await post(stage, page))).toBeLessThan(0.01);
  expect(errors).toEqual([]);
});

test("the editor's tour, which continues with the first layer and the first picture; and the tour of a squad", async () => {
  const { page, open, errors } = await enter(stage, { tours: true });
  await walk(page, 5);
  await tab(page, 'Create').tap();
  await open('editor', { post: { color: '#102040' } });
  await walk(page, 5);
  await pressMenu(page, 'squad');
  await button(page, 'New').click();
  await walk(page, 6);
  await apply(page);
  await walk(page, 1);
  expect(errors).toEqual([]);
});
