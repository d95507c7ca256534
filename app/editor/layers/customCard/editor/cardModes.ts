import { cardColors } from '../../../../cards/cardColors';
import { tr } from '../../../../i18n/tr';
import { CardEditorCopilotScreen } from '../../../../tours/tours';
import type { MenuItem } from '../../../../ui';
import type { EditorHost } from '../../../EditorHost';
import type { EditorMode } from '../../../EditorMode';
import { colorRow } from '../../../menus/colors/ColorStore';
import { toggleButton } from '../../../menus/toolButton';
import { batchUpdateColor } from '../../../model/customCard/cardColoring';
import { PlayerItemTag } from '../../../model/customCard/PlayerItemTag';
import { plainLayerButtons } from '../../../screen/editorButtons';
import type { CardEditorSession } from './CardEditorSession';
import { onTapInLightMode } from './lightMode';
import type { CardEditorMode } from './LightModeNotification';

/** Opens a row of colours for all elements of the card at once. */
function changeColor({ document, menu, playerVersion }: EditorHost): void {
  const fill = document.itemByTag('text', PlayerItemTag.Name)?.record.fill;
  const store = colorRow({
    current: fill?.type === 'solidColor' ? fill.color : undefined,
    onColor: (color) => batchUpdateColor(document, { text: color, top: color, lines: color }),
    onDisable: () => batchUpdateColor(document, cardColors(playerVersion!)),
  });
  menu.open(changeColor, { type: 'color', store });
}

function cardButtons({ card, mode, selectVersion }: CardEditorSession, host: EditorHost): MenuItem[] {
  const tour = mode === 'light' ? CardEditorCopilotScreen.getInstance() : undefined;
  return [
    {
      title: tr('screens.contentCreator.player.version'),
      icon: 'expand-outline',
      context: tour?.getContext('CardSizeSelector'),
      onPress: () => void card.toggleCardSize(),
    },
    {
      title: tr('screens.contentCreator.player.rarity'),
      icon: 'shield-outline',
      context: tour?.getContext('RaritySelector'),
      onPress: selectVersion,
    },
    toggleButton(host, changeColor, {
      title: tr('screens.contentCreator.text.color'),
      icon: 'color-palette-outline',
      context: tour?.getContext('ColorsFastEdit'),
    }),
  ];
}

export const cardModes = (session: CardEditorSession): Record<CardEditorMode, EditorMode> => ({
  light: {
    hideLogo: true,
    buttons: (host) => cardButtons(session, host),
    onLayerPress: onTapInLightMode,
    canMove: ({ record }) => record.tag === PlayerItemTag.Image,
  },
  pro: { hideLogo: true, buttons: (host) => [...cardButtons(session, host), ...plainLayerButtons(host)] },
});
