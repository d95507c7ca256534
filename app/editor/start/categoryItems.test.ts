import { expect, test } from 'vitest';

import { commonGradients } from '../menus/colors/palette';
import { allColorsAndGradients } from './categoryItems';

test('recent colours come first, and each of three places gets a random gradient of its own', () => {
  const randoms = [0, 0.999, 0.5];
  expect(allColorsAndGradients(['#111111', '#000000'], 8, () => randoms.shift()!)).toEqual([
    { gradient: commonGradients[0] },
    { color: '#000000' },
    { color: '#FFFFFF' },
    { gradient: commonGradients[10] },
    { color: '#3596f0' },
    { gradient: commonGradients[5] },
    { color: '#5756d5' },
    { color: '#78c25e' },
  ]);
});
