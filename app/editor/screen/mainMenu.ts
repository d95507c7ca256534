import { rootStore } from '../../core/rootStore';
import { getBoolean, setBoolean } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { KoviraIcon, localizedAlert, type MenuItem, PitchIconTab, PlayerIcon } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { backgroundButtons } from '../filters/backgroundButtons';
import { cardLayer } from '../layers/card/cardLayer';
import { imageLayer, stickerButton } from '../layers/image/imageLayer';
import { shapeLayer } from '../layers/shape/shapeLayer';
import { squadLayer } from '../layers/squad/squadLayer';
import { textLayer } from '../layers/text/textLayer';
import type { BackgroundStore } from '../model/BackgroundStore';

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

/** What can also be put on a custom card. */
export const plainLayerButtons = (host: EditorHost): MenuItem[] => [
  { title: tr('screens.contentCreator.menu.text'), icon: 'text-outline', onPress: () => textLayer.add(host) },
  {
    title: tr('screens.contentCreator.menu.image'),
    icon: 'image-outline',
    onPress: () => imageLayer.add(host),
  },
  {
    title: tr('screens.contentCreator.menu.shape'),
    icon: 'stop-circle-outline',
    onPress: () => shapeLayer.add(host),
  },
];

export function mainMenu(host: EditorHost): MenuItem[] {
  const { background } = host.document;
  return [
    ...backgroundButtons(host),
    {
      title: tr('screens.contentCreator.menu.player'),
      customIcon: PlayerIcon,
      onPress: () => cardLayer.add(host),
    },
    ...(rootStore.settings.stickerGenerationEnabled ? [stickerButton(host)] : []),
    ...plainLayerButtons(host),
    {
      title: tr('screens.contentCreator.menu.squad'),
      customIcon: (style) => PitchIconTab({ ...style, width: 35 }),
      newKey: 'squadNewUpdate',
      onPress: () => squadLayer.add(host),
    },
    {
      title: tr('screens.editor.logo'),
      customIcon: KoviraIcon,
      newKey: 'logoNewUpdate',
      onPress: () => onRemoveLogo(background),
    },
  ];
}
