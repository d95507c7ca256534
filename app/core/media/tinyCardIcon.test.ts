import { expect, it } from 'vitest';

import { urls } from '../../platform/backend/urls';
import { tinyCardIcon } from './tinyCardIcon';

it('finds a tiny card in its season, or else in season 23', () => {
  expect(tinyCardIcon('fut_champ', '21').uri).toBe(`${urls.pictures}/cards/21/tiny/fut_champ.png`);
  expect(tinyCardIcon('gold_rare').uri).toBe(`${urls.pictures}/cards/23/tiny/gold_rare.png`);
});
