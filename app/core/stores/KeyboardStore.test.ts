import { expect, test } from 'vitest';

import { newWriting } from '../text/unsentTexts';
import { KeyboardStore } from './KeyboardStore';

test('the comment bar keeps its text when closed and drops it when opened anew', () => {
  const bar = new KeyboardStore();
  bar.open(newWriting('@anna '));
  bar.close();
  expect(bar.text).toBe('@anna ');
  bar.open();
  expect(bar).toMatchObject({ text: '', openKeyboard: 2, closeKeyboard: 1 });
});
