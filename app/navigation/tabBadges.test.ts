/*
 * Checks the sums behind the two badges, and that a sum of zero hides its badge.
 */
import { expect, test } from 'vitest';

import { tabBadges } from './tabBadges';

// In the first row 3 entries and 1 restorable one make 4, and 2 packs and 1 reward make 3.
test.each([
  [{ quizEntersLeft: 3, packs: [{}, {}], rewards: [{}] }, true, { squads: 4, profile: 3 }],
  [{ quizEntersLeft: 0, packs: [], rewards: [] }, false, {}],
  [undefined, true, { squads: 1 }],
])('badges of %j, restorable: %s', (user, restorable, badges) => {
  // `toEqual` ignores undefined properties, so hidden badges match `{}`.
  expect(tabBadges(user, restorable)).toEqual(badges);
});
