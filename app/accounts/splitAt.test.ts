import { expect, test } from 'vitest';

import { splitAt } from './splitAt';

test.each([
  ['I accept the terms and the policy.', ['I accept the ', 'terms', ' and the ', 'policy', '.']],
  ['policy, then terms', ['policy', ', then ', 'terms']],
  ['Neither.', ['Neither.']],
])('"%s" is split at the links', (text, passages) => {
  expect(splitAt(text, ['terms', 'policy'])).toEqual(passages);
});

test('a part may hold characters of regular expressions', () => {
  expect(splitAt('Terms (EU) apply', ['(EU)'])).toEqual(['Terms ', '(EU)', ' apply']);
});
