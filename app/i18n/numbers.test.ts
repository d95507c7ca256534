import { expect, test } from 'vitest';

import { formatPrice, pluralForm, priceFormat } from './numbers';

test.each([
  [undefined, '0', '0'],
  [-1500, '-1,500', '-1500'],
  [1000, '1,000', '1000'],
  [1001, '1,001', '1K'],
  [1500, '1,500', '1.5K'],
  [10_000, '10,000', '10K'],
  [15_500, '15,500', '16K'],
  [1_000_000, '1,000,000', '1000K'],
  [1_500_000, '1,500,000', '1.50M'],
  [100_000_000, '100,000,000', '100M'],
])('%s coins read %s, and short %s', (price, whole, short) => {
  expect([priceFormat(price), formatPrice(price)]).toEqual([whole, short]);
});

test.each([
  ['en', ['Likes', 'Like', 'Likes', 'Likes', 'Likes', 'Likes', 'Likes', 'Likes']],
  ['fr', ['like', 'like', 'likes', 'likes', 'likes', 'likes', 'likes', 'likes']],
  [
    'pl',
    ['polubień', 'polubienie', 'polubienia', 'polubień', 'polubień', 'polubień', 'polubienia', 'polubień'],
  ],
  ['ru', ['лайков', 'лайк', 'лайка', 'лайков', 'лайков', 'лайк', 'лайка', 'лайк']],
] as const)('in "%s" the word follows its count', (language, expected) => {
  const forms = [...new Set(expected.slice(1).concat(expected[0]))];
  expect([0, 1, 2, 5, 12, 21, 104, 21_001].map((count) => forms[pluralForm(count, language)])).toEqual(
    expected,
  );
});
