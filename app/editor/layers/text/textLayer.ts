import { tr } from '../../../i18n/tr';
import { BackgroundTextIcon, FontIcon, HighlightedTextIcon, StrokeIcon, StyleIcon } from '../../../ui';
import { borderMenu, highlightMenu } from '../../model/menus/decorationMenus';
import { backgroundMenu, fontMenu, markActiveFont, styleMenu } from '../../model/text/textMenus';
import { decorationButtons } from '../decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { CanvasText } from './CanvasText';
import { DraggableText } from './DraggableText';
import { addText, editText } from './typeText';

export const textLayer: LayerKindViews<'text'> = {
  Drawing: CanvasText,
  View: DraggableText,
  add: addText,
  onSelect: (_, { document }) => markActiveFont(document),
  menu: (layer, host) => [
    { icon: 'edit-outline', title: tr('screens.contentCreator.edit'), onPress: () => editText(layer, host) },
    {
      customIcon: FontIcon,
      title: tr('screens.contentCreator.fonts'),
      onPress: () => fontMenu(host.document),
    },
    {
      customIcon: StyleIcon,
      title: tr('screens.contentCreator.text.style'),
      newKey: 'textStyleNewUpdate',
      onPress: () => styleMenu(host.document),
    },
    ...decorationButtons(host, 'color'),
    {
      customIcon: StrokeIcon,
      title: tr('screens.contentCreator.options.stroke'),
      onPress: () => borderMenu(host.document),
    },
    {
      customIcon: BackgroundTextIcon,
      title: tr('screens.contentCreator.menu.background'),
      newKey: 'textComplexBackgroundNewUpdate',
      onPress: () => backgroundMenu(host.document),
    },
    {
      customIcon: HighlightedTextIcon,
      title: tr('screens.contentCreator.options.highlight'),
      onPress: () => highlightMenu(host.document),
    },
    ...decorationButtons(host, 'shadow', 'opacity'),
  ],
};
