/*
 * Checks the tabs of outfield players and goalkeepers in both generations.
 */
import { expect, test } from 'vitest';

import { detailTabs } from './detailTabs';

test.each([
  ['ST', 'EAFC', 'info stats playstyles RPP', 'RPP'],
  ['ST', 'FUT', 'info stats RPP', 'info'],
  ['GK', 'EAFC', 'info playstyles', 'playstyles'],
  ['GK', 'FUT', 'info', 'info'],
])('a %s of %s has the tabs "%s", and the fourth opens %s', (position, generation, keys, opened) => {
  // The stored index 3 is the fourth tab. With three tabs it wraps to 3 % 3 = 0, "info".
  const { tabs, open } = detailTabs({ position, playerVersion: { generation } }, 3);
  expect([tabs.map(({ key }) => key).join(' '), open]).toEqual([keys, opened]);
});
