import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect } from 'vitest';

import { openApp, type Stage } from './browser.ts';
import { checkConsistency } from './consistency.ts';

interface Options {
  /** Begins with the seeded community. */
  seed?: boolean;
  /** Gives each test the server as it was at first. */
  reset?: boolean;
}

/** Gives a test file the app. A test fails when one of its pages has thrown anything, and leaves no faults behind. */
export async function appForTests({ seed, reset }: Options = {}): Promise<Stage> {
  const stage = await openApp({ seed });
  const thrown: string[][] = [];
  const pages: Page[] = [];
  let since = Date.now();
  afterAll(() => stage.close());
  afterEach(async () => {
    stage.server.faults.clear();
    const begun = since;
    since = Date.now();
    try {
      if (process.env.KOVIRA_FLAKY_NETWORK) await checkConsistency(stage.server, pages.splice(0), begun);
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
