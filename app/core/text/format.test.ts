import { expect, test } from 'vitest';

import { capitalize, priceFormat, stringTrimmer } from './format';

test.each([
  [null, '0'],
  [NaN, '0'],
  [999, '999'],
  [100000, '100,000'],
  [-1234567, '-1,234,567'],
  ['2000.5000', '2,000.5,000'],
])('the price %j reads %s', (value, text) => expect(priceFormat(value)).toBe(text));

test('only a blank starts a new word', () => {
  expect(capitalize('hELLO  jean-pierre')).toBe('Hello  Jean-pierre');
});

test('shortens texts', () => {
  const texts = [undefined, 'abc', 'abcd', 'ab🔥'];
  expect(texts.map((text) => stringTrimmer(text, 3))).toEqual(['', 'abc', 'abc...', 'ab...']);
});
