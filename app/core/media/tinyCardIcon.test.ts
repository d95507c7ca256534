import { expect, it } from 'vitest';

import { addresses } from '../../platform/backend/addresses';
import { tinyCardIcon } from './tinyCardIcon';

it('finds a tiny card in its season, or else in season 23', () => {
  expect(tinyCardIcon('fut_champ', '21').uri).toBe(`${addresses.pictures}/cards/21/tiny/fut_champ.png`);
  expect(tinyCardIcon('gold_rare').uri).toBe(`${addresses.pictures}/cards/23/tiny/gold_rare.png`);
});
