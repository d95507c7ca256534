import { tr } from '../../../i18n/tr';
import { BackgroundTextIcon, FontIcon, HighlightedTextIcon, StrokeIcon, StyleIcon } from '../../../ui';
import { borderMenu, highlightMenu } from '../../model/menus/decorationMenus';
import { backgroundMenu, fontMenu, markActiveFont, styleMenu } from '../../model/text/textMenus';
import { decorationButtons } from '../decorationButtons';
import type { LayerKindViews } from '../LayerKindViews';
import { toolButton } from '../toolButton';
import { CanvasText } from './CanvasText';
import { DraggableText } from './DraggableText';
import { editText } from './typeText';

export const textLayer: LayerKindViews<'text'> = {
  Drawing: CanvasText,
  View: DraggableText,
  onSelect: (_, { document }) => markActiveFont(document),
  menu: (layer, host) => [
    { icon: 'edit-outline', title: tr('screens.contentCreator.edit'), onPress: () => editText(layer, host) },
    toolButton(host.document, fontMenu, {
      customIcon: FontIcon,
      title: tr('screens.contentCreator.fonts'),
    }),
    toolButton(host.document, styleMenu, {
      customIcon: StyleIcon,
      title: tr('screens.contentCreator.text.style'),
      newKey: 'textStyleNewUpdate',
    }),
    ...decorationButtons(host, 'color'),
    toolButton(host.document, borderMenu, {
      customIcon: StrokeIcon,
      title: tr('screens.contentCreator.options.stroke'),
    }),
    toolButton(host.document, backgroundMenu, {
      customIcon: BackgroundTextIcon,
      title: tr('screens.contentCreator.menu.background'),
      newKey: 'textComplexBackgroundNewUpdate',
    }),
    toolButton(host.document, highlightMenu, {
      customIcon: HighlightedTextIcon,
      title: tr('screens.contentCreator.options.highlight'),
    }),
    ...decorationButtons(host, 'shadow', 'opacity'),
  ],
};
