import { expect, test } from 'vitest';

import { mayUseDesign, mayUseOnOwnedCard, mayUseTemplate } from './pickRules';

test.each([
  // author, access, shared with me: in the editor, on an owned card
  ['me', 'private', undefined, true, true],
  ['me', 'store', false, true, true],
  ['ben', 'community', undefined, true, false],
  ['ben', 'store', true, true, true],
  ['ben', 'store', false, false, false],
])('an item of %s, level %s, shared: %s', (id, access, shared, inEditor, onOwnedCard) => {
  const item = { author: { id }, access, custom: true, shared, sharedToMe: shared };
  expect(mayUseTemplate(item, 'me')).toBe(inEditor);
  expect(mayUseDesign(item, 'me')).toBe(inEditor);
  expect(mayUseOnOwnedCard(item, 'me')).toBe(onOwnedCard);
});

test("the game's own design is for the editor only, and nobody's own", () => {
  const design = { access: null, custom: false };
  expect(mayUseDesign(design, 'me')).toBe(true);
  expect(mayUseOnOwnedCard(design, undefined)).toBe(false);
});
