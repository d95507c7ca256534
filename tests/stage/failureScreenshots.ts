import { basename, join } from 'node:path';

import type { Page } from 'playwright-core';
import type { TestContext } from 'vitest';

import { root } from '../../scripts/processes.ts';

/** If the test failed, saves a screenshot of each open page. Call it before the pages are closed. */
export async function saveFailureScreenshots({ task }: TestContext, pages: Page[]): Promise<void> {
  if (task.result?.state !== 'fail') return;
  const name = `${basename(task.file.name, '.test.ts')} ${task.name}`
    .replace(/[^\p{L}\d]+/gu, '-')
    .slice(0, 150);
  await Promise.all(
    pages.map(async (page, index) => {
      const path = join(root, 'dist/failures', `${name}-${index + 1}.png`);
      try {
        await page.screenshot({ path, timeout: 20_000 });
        console.log(`Screenshot of ${page.url()}: ${path}`);
      } catch (error) {
        console.log(`No screenshot of ${page.url()}: ${error}`);
      }
    }),
  );
}
