import { afterAll, afterEach, expect } from 'vitest';

import { openApp, type Stage } from './browser.ts';

/** Gives a test file the app. A test fails when one of its pages has thrown anything, and leaves no faults behind. */
export async function appForTests(options?: Parameters<typeof openApp>[0]): Promise<Stage> {
  const stage = await openApp(options);
  const thrown: string[][] = [];
  afterAll(() => stage.close());
  afterEach(async () => {
    stage.server.faults.clear();
    await stage.endVisits();
    expect(thrown.splice(0).flat()).toEqual([]);
  });

  return {
    ...stage,
    async visit(visitOptions) {
      const visit = await stage.visit(visitOptions);
      thrown.push(visit.errors);
      return visit;
    },
  };
}
