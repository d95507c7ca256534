import { tr } from '../../../i18n/tr';
import { BackgroundTextIcon, FontIcon, HighlightedTextIcon, StrokeIcon, StyleIcon } from '../../../ui';
import { borderMenu, highlightMenu } from '../../menus/decorationMenus';
import { backgroundMenu, fontMenu, markActiveFont, styleMenu } from './textMenus';
import { decorationButtons } from '../../menus/decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { toolButton } from '../../menus/toolButton';
import { CanvasText } from './CanvasText';
import { DraggableText } from './DraggableText';
import { editText } from './typeText';

export const textLayer: LayerKindViews<'text'> = {
  Drawing: CanvasText,
  View: DraggableText,
  onSelect: (_, { document }) => markActiveFont(document),
  menu: (layer, host) => [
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
