import { screen } from './appSteps.ts';
import type { Stage } from './browser.ts';

/** In bytes, compressed. */
export const MAX_FIRST_DOWNLOAD = 1_050_000;

/** Measures the scripts and fonts that a new device loads until it shows the feed. */
export async function firstDownload(stage: Stage): Promise<{ bytes: number; files: string[] }> {
  const { page } = await stage.visit();
  await screen(page, 'feed').waitFor();
  await page.waitForLoadState('networkidle');
  const fetched = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => /\.(js|wasm|ttf)$/.test(name))
      .map(({ name, encodedBodySize }) => ({ name, size: encodedBodySize })),
  );
  await stage.endVisits();
  return { bytes: fetched.reduce((sum, { size }) => sum + size, 0), files: fetched.map(({ name }) => name) };
}
