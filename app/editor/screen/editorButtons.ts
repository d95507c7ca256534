import { rootStore } from '../../core/rootStore';
import { getBoolean, setBoolean } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { KoviraIcon, localizedAlert, type MenuItem, PitchIconTab, PlayerIcon } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { backgroundButtons } from '../filters/backgroundButtons';
import { addCard } from '../layers/card/cardLayer';
import { addImage } from '../layers/image/choosePicture';
import { stickerButton } from '../layers/image/imageLayer';
import { shapeMenu } from '../layers/shape/shapeLayer';
import { addSquad } from '../layers/squad/squadLayer';
import { addText } from '../layers/text/typeText';
import type { BackgroundStore } from '../model/BackgroundStore';
import type { LayerKind } from '../model/layers';
import { addShape } from '../model/shape/shapes';

const DONT_ASK_KEY = 'removeLogoDontShowAgain';

function onRemoveLogo(background: BackgroundStore): void {
  if (background.removeLogo || getBoolean(DONT_ASK_KEY, false)) {
    return background.setRemoveLogo(!background.removeLogo);
  }
  localizedAlert('screens.editor.hideLogoTitle', 'screens.editor.hideLogoMessage', [
    { text: 'ok', onPress: () => background.setRemoveLogo(true) },
    {
      text: 'screens.editor.dontShowAgain',
      onPress() {
        setBoolean(DONT_ASK_KEY, true);
        background.setRemoveLogo(true);
      },
    },
  ]);
}

type Buttons = (host: EditorHost) => MenuItem | MenuItem[];

/** The main menu's buttons, in this order. A custom card has none: it is made from a ready-made card. */
const buttons: Record<Exclude<LayerKind, 'editablePlayer'> | 'background' | 'aiSticker' | 'logo', Buttons> = {
  background: backgroundButtons,
  lightPlayer: (host) => ({
    title: tr('screens.contentCreator.menu.player'),
    customIcon: PlayerIcon,
    onPress: () => addCard(host),
  }),
  aiSticker: (host) => (rootStore.settings.stickerGenerationEnabled ? stickerButton(host) : []),
  text: (host) => ({
    title: tr('screens.contentCreator.menu.text'),
    icon: 'text-outline',
    onPress: () => addText(host),
  }),
  image: (host) => ({
    title: tr('screens.contentCreator.menu.image'),
    icon: 'image-outline',
    onPress: () => addImage(host),
  }),
  shape: (host) => ({
    title: tr('screens.contentCreator.menu.shape'),
    icon: 'stop-circle-outline',
    onPress() {
      addShape(host.document);
      shapeMenu(host);
    },
  }),
  squad: (host) => ({
    title: tr('screens.contentCreator.menu.squad'),
    customIcon: (style) => PitchIconTab({ ...style, width: 35 }),
    newKey: 'squadNewUpdate',
    onPress: () => addSquad(host),
  }),
  logo: ({ document }) => ({
    title: tr('screens.editor.logo'),
    customIcon: KoviraIcon,
    newKey: 'logoNewUpdate',
    onPress: () => onRemoveLogo(document.background),
  }),
};

export const editorButtons = (host: EditorHost): MenuItem[] =>
  Object.values(buttons).flatMap((button) => button(host));

/** The buttons for layers that can also be added to a custom card. */
export const plainLayerButtons = (host: EditorHost): MenuItem[] =>
  [buttons.text, buttons.image, buttons.shape].flatMap((button) => button(host));
