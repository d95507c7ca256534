import { expect, test } from 'vitest';

import { pluralForm, shortNumber, writeNumber } from './numbers';

test.each([
  [undefined, '0', '0'],
  [-1500, '-1,500', '-1,500'],
  [999.6, '1,000', '1,000'],
  [1001, '1,001', '1K'],
  [1500, '1,500', '1.5K'],
  [10_000, '10,000', '10K'],
  [15_500, '15,500', '16K'],
  [1_000_000, '1,000,000', '1000K'],
  [1_500_000, '1,500,000', '1.50M'],
  [100_000_000, '100,000,000', '100M'],
])('%s reads %s, and short %s', (value, whole, short) => {
  expect([writeNumber(value), shortNumber(value)]).toEqual([whole, short]);
});

test('each language has its own marks', () => {
  expect((['de', 'fr'] as const).map((tag) => [writeNumber(3_098_000, tag), shortNumber(1500, tag)])).toEqual(
    [
      ['3.098.000', '1,5K'],
      ['3\u00A0098\u00A0000', '1,5K'],
    ],
  );
});

test.each([
  ['en', ['Likes', 'Like', 'Likes', 'Likes', 'Likes', 'Likes', 'Likes', 'Likes']],
  ['fr', ['like', 'like', 'likes', 'likes', 'likes', 'likes', 'likes', 'likes']],
  [
    'pl',
    ['polubień', 'polubienie', 'polubienia', 'polubień', 'polubień', 'polubień', 'polubienia', 'polubień'],
  ],
  ['ru', ['лайков', 'лайк', 'лайка', 'лайков', 'лайков', 'лайк', 'лайка', 'лайков']],
] as const)('in "%s" the word follows its count', (language, expected) => {
  const forms = [...new Set(expected.slice(1).concat(expected[0]))];
  expect([0, 1, 2, 5, 12, 21, 104, 21_001].map((count) => forms[pluralForm(count, language)])).toEqual(
    expected,
  );
});
