/*
 * Feeds each sequence of routes to a single logger and compares the screens that it reports.
 */
import { expect, test } from 'vitest';

import { screenLogger } from './screenLogger';

// In the last row `newPost` is still logged: the skipped `contentEditor` leaves `feed` as the last
// route, and `newPost` differs from it.
test.each([
  ['the first screen', [undefined, 'onboarding', 'feed'], ['feed']],
  ['one route twice in a row', ['feed', 'squad', 'squad', 'feed'], ['squad', 'feed']],
  ['the editor while it loads', ['feed', 'contentEditor', 'newPost'], ['newPost']],
])('%s is not logged', (_, routes, expected) => {
  const logged: string[] = [];
  routes.forEach(screenLogger((screen) => logged.push(screen)));
  expect(logged).toEqual(expected);
});
