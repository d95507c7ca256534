import { test } from 'vitest';

import { enter, goBack, screen } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests();

test('terms and privacy show their pages with a way back, in a tab and over a modal', async () => {
  const { page, open } = await enter(stage);
  async function read(route: 'terms' | 'privacy', heading: string) {
    await open(route);
    await screen(page, route).frameLocator('iframe').getByRole('heading', { name: heading }).waitFor();
    await goBack(page);
    await screen(page, route).waitFor({ state: 'hidden' });
  }
  await read('terms', 'Terms of Service');
  await open('feedback');
  await read('privacy', 'Privacy Policy');
  await screen(page, 'feedback').waitFor();
});

test('a page that failed to load loads by itself when the server is back', async () => {
  const { page, open } = await enter(stage);
  stage.server.faults.add({ path: '/terms', status: 503 });
  const held = stage.server.faults.hold({ path: '/terms' });
  await open('terms');
  await screen(page, 'terms').getByText('Server error').waitFor();
  held.release();
  await screen(page, 'terms')
    .frameLocator('iframe')
    .getByRole('heading', { name: 'Terms of Service' })
    .waitFor();
});
