import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect } from 'vitest';

import { openApp, type Stage } from './browser.ts';
import { checkConsistency } from './consistency.ts';
import { saveFailureScreenshots } from './failureScreenshots.ts';

interface Options {
  /** Starts the server with the seed data. */
  seed?: boolean;
  /** Resets the server after each test. */
  reset?: boolean;
}

/**
 * Starts the app for a test file. A test fails if one of its pages threw an error. Faults are removed after
 * each test.
 */
export async function appForTests({ seed, reset }: Options = {}): Promise<Stage> {
  const stage = await openApp({ seed });
  const thrown: string[][] = [];
  const pages: Page[] = [];
  let testStart = Date.now();
  afterAll(() => stage.close());
  afterEach(async (context) => {
    await saveFailureScreenshots(context, stage.pages());
    stage.server.faults.clear();
    const since = testStart;
    const visited = pages.splice(0);
    testStart = Date.now();
    try {
      if (process.env.KOVIRA_FLAKY_NETWORK) await checkConsistency(stage.server, visited, since);
    } finally {
      await stage.endVisits();
      if (reset) await stage.server.reset();
    }
    expect(thrown.splice(0).flat()).toEqual([]);
  });

  return {
    ...stage,
    async visit(visitOptions) {
      const visit = await stage.visit(visitOptions);
      thrown.push(visit.errors);
      pages.push(visit.page);
      return visit;
    },
  };
}
