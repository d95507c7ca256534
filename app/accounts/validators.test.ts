import { expect, test } from 'vitest';

import { EmailValidator, LimitedStringValidator, PasswordValidator, UsernameValidator } from './validators';

test.each([
  {
    rule: 'user name',
    validator: UsernameValidator,
    good: ['Anna', '_x', 'Émile', 'a1'],
    bad: [
      '',
      'A',
      '1st',
      'an-na',
      'an na',
      'René',
      '😀ab',
      '#ab',
      '$ab',
      '[ab',
      ']ab',
      '/ab',
      '.ab',
      ' ab',
      '\u200bab',
    ],
  },
  {
    rule: 'email address',
    validator: EmailValidator,
    good: ['a@b.c', '  a@b.c ', 'write to a@b.c today'],
    bad: ['', 'a@b', 'a@b.', '@b.c', 'a @b.c'],
  },
  {
    rule: 'password',
    validator: PasswordValidator,
    good: ['a'.repeat(8), '1'.repeat(26), 'tab\there!'],
    bad: ['a'.repeat(7), 'a'.repeat(27), '!abcdefgh', 'two words'],
  },
  { rule: 'limited text', validator: LimitedStringValidator(3), good: ['', 'abc'], bad: ['abcd'] },
])('the rule for a $rule', ({ validator, good, bad }) => {
  expect([...good, ...bad].filter(validator)).toEqual(good);
});
