import { expect, test } from 'vitest';

import { capitalize, stringTrimmer } from './format';

test('only a blank starts a new word', () => {
  expect(capitalize('hELLO  jean-pierre')).toBe('Hello  Jean-pierre');
});

test('shortens texts', () => {
  const texts = [undefined, 'abc', 'abcd', 'ab🔥'];
  expect(texts.map((text) => stringTrimmer(text, 3))).toEqual(['', 'abc', 'abc...', 'ab...']);
});
