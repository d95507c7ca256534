import { expect, test } from 'vitest';

import { enter, screen } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { routeSamples } from './stage/routeSamples.ts';

const stage = await appForTests({ seed: true });

test('the best card grows into view, and its page closes by itself without closing another', async () => {
  const { samples } = await routeSamples(stage.server);
  const { page, open } = await enter(stage);
  await open('bestPackPlayer', samples.bestPackPlayer);
  const card = page.getByTestId('revealed-card');
  await expect.poll(() => card.evaluate((view) => view.style.opacity)).toBe('1');
  await open('feedback');
  await card.waitFor({ state: 'detached' });
  expect(await screen(page, 'feedback').count()).toBe(1);
});
