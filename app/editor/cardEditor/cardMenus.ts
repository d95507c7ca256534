/*
 * Defines how the canvas behaves in the two modes of the card editor. Both start their main menu
 * with the same card buttons, which act on the session's card. Light mode adds its own tap handler
 * and limits what can be moved, while pro mode appends the plain layer buttons.
 */
import { tr } from '../../i18n/tr';
import { CardEditorCopilotScreen } from '../../tours/tours';
import type { MenuItem } from '../../ui';
import type { EditorMode } from '../canvas/EditorMode';
import { PlayerItemTag } from '../model/customCard/PlayerItemTag';
import { plainLayerButtons } from '../screen/mainMenu';
import type { CardEditorSession } from './CardEditorSession';
import { onTapInLightMode } from './lightMode';
import type { CardEditorMode } from './LightModeNotification';

function cardButtons({ card, mode, selectVersion }: CardEditorSession): MenuItem[] {
  // Only light mode has a tour. In pro mode each `context` is undefined.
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
    {
      title: tr('screens.contentCreator.text.color'),
      icon: 'color-palette-outline',
      context: tour?.getContext('ColorsFastEdit'),
      open: card.document?.menu.tool === card.changeColor,
      onPress: () => card.changeColor(),
    },
  ];
}

export const cardModes = (session: CardEditorSession): Record<CardEditorMode, EditorMode> => ({
  light: {
    hideLogo: true,
    // A function, so each call builds the buttons from the card's state at that moment, such as
    // whether the colour tool is open.
    mainMenu: () => cardButtons(session),
    onLayerPress: onTapInLightMode,
    // Restricts moving to layers tagged as images. Pro mode sets no such rule.
    canMove: ({ record }) => record.tag === PlayerItemTag.Image,
  },
  pro: { hideLogo: true, mainMenu: (host) => [...cardButtons(session), ...plainLayerButtons(host)] },
});
