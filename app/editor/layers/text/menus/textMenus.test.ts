/*
 * Checks what opening the text menus does to the selected text and to the font list. The steps
 * share one document and one menu store, so their order matters.
 */
import { expect, test, vi } from 'vitest';

import type { EditorHost } from '../../../EditorHost';
import { MenuStore } from '../../../menus/MenuStore';
import { toolButton } from '../../../menus/toolButton';
import { createSolidColorBackground } from '../../../model/backgrounds';
import { testDocument } from '../../../model/testLayers';
import { changeStyle, makeText, textBox } from '../../../model/text/texts';
import { SkiaTextStyles } from '../../../model/text/textStyles';
import { backgroundMenu, fontMenu } from './textMenus';

// The tests need no saved colours, so an empty list is enough.
vi.mock('../../../../core/rootStore', () => ({ rootStore: { profile: { recentColors: [] } } }));

test('the menus show the font of the selected text, and add a background only if it has none', async () => {
  const document = testDocument();
  const host = { document, menu: new MenuStore() } as EditorHost;
  const press = (open: typeof backgroundMenu) => toolButton(host, open, { title: '' }).onPress();
  const layer = await makeText(document, 'Goal', 250);
  const frameBefore = layer.record.frame;
  press(backgroundMenu);
  expect(layer.record.background).toMatchObject({ shape: { id: 'RoundedRect' }, fill: { color: 'white' } });
  // The background goes around the letters, which must stay where they were.
  expect(textBox(layer.record)).toEqual(frameBefore);

  // Pale letters need a dark background, where the black ones above got a white one.
  const pale = await makeText(document, 'Goal', 250);
  pale.update({ fill: createSolidColorBackground('#FFF6C0') });
  press(backgroundMenu);
  expect(pale.record.background).toMatchObject({ fill: { color: 'black' } });
  // The menus act on the active text, so the first one must be active again before the next press.
  document.setActive(layer);

  await changeStyle(
    layer,
    SkiaTextStyles.find(({ id }) => id === 'boom')!,
  );
  const styled = layer.record;
  // The style brought its own background, so opening the menu must leave the record as it is.
  press(backgroundMenu);
  expect(layer.record).toEqual(styled);
  fontMenu(host);
  expect(document.fonts.current.isEqual(styled.font)).toBe(true);
});
