/*
 * Describes text layers to the editor: how they are drawn, how they take touches, what selecting
 * one does and which buttons it offers. Most buttons open a menu, and the text menus look up the
 * active text at the moment of each edit. The edit button instead keeps the layer it was made for.
 */
import { tr } from '../../../i18n/tr';
import { BackgroundTextIcon, FontIcon, HighlightedTextIcon, StrokeIcon, StyleIcon } from '../../../ui';
import { decorationButtons } from '../../menus/decorationButtons';
import { borderMenu, highlightMenu } from '../../menus/decorationMenus';
import { toolButton } from '../../menus/toolButton';
import type { LayerKindViews } from '../LayerKindViews';
import { CanvasText } from './CanvasText';
import { DraggableText } from './DraggableText';
import { backgroundMenu, fontMenu, markActiveFont, styleMenu } from './menus/textMenus';
import { editText } from './typeText';

export const textLayer: LayerKindViews<'text'> = {
  Drawing: CanvasText,
  View: DraggableText,
  // The layer argument isn't used: the font is taken from the document's active text, so the layer
  // must already be active when this runs.
  onSelect: (_, { document }) => markActiveFont(document),
  // The decorations are added in two groups so that colour comes before the stroke, and shadow and
  // opacity come last.
  buttons: (layer, host) => [
    { icon: 'edit-outline', title: tr('screens.contentCreator.edit'), onPress: () => editText(layer, host) },
    toolButton(host, fontMenu, {
      customIcon: FontIcon,
      title: tr('screens.contentCreator.fonts'),
    }),
    toolButton(host, styleMenu, {
      customIcon: StyleIcon,
      title: tr('screens.contentCreator.text.style'),
      newKey: 'textStyleNewUpdate',
    }),
    ...decorationButtons(host, 'color'),
    toolButton(host, borderMenu, {
      customIcon: StrokeIcon,
      title: tr('screens.contentCreator.options.stroke'),
    }),
    toolButton(host, backgroundMenu, {
      customIcon: BackgroundTextIcon,
      title: tr('screens.contentCreator.menu.background'),
      newKey: 'textComplexBackgroundNewUpdate',
    }),
    toolButton(host, highlightMenu, {
      customIcon: HighlightedTextIcon,
      title: tr('screens.contentCreator.options.highlight'),
    }),
    ...decorationButtons(host, 'shadow', 'opacity'),
  ],
};
