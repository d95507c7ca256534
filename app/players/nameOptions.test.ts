import { expect, test } from 'vitest';

import { suggestionsFor, optionOf } from './nameOptions';

const names = (count: number) => Array.from({ length: count }, (_, n) => ({ title: `N${n}`, subtitle: '' }));

test.each([
  [{ text: '' }, 'startTyping'],
  [{ text: '', recent: names(2) }, names(2)],
  [{ text: '', recent: names(4), hideRecent: true }, 'startTyping'],
  [{ text: '', recent: names(5), hideRecent: true }, []],
  [{ text: 'ab', recent: names(2) }, []],
  [{ text: 'abc', searching: true }, 'loading'],
  [{ text: 'abc', searching: true, found: names(1) }, names(1)],
  [{ text: 'abc' }, 'noResults'],
])('a field with %j suggests %j', (field, suggestions) => {
  expect(suggestionsFor({ recent: [], found: [], searching: false, ...field })).toEqual(suggestions);
});

test('a name ends at two spaces', () => {
  expect(optionOf({ name: 'J. Pérez  Perez', fullname: 'Juan Pérez' })).toEqual({
    title: 'J. Pérez',
    subtitle: 'Juan Pérez',
  });
});
