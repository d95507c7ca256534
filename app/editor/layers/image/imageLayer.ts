import { tr } from '../../../i18n/tr';
import { EditorCopilotScreen, EditorImageCopilotScreen } from '../../../tours/tours';
import {
  EffectIcon,
  FaceExtractIcon,
  type MenuItem,
  RemoveBackgroundIcon,
  ReplaceIcon,
  StickerIcon,
} from '../../../ui';
import type { EditorHost } from '../../EditorHost';
import { colorRow } from '../../menus/colors/ColorStore';
import { decorationButtons } from '../../menus/decorationButtons';
import { toolButton } from '../../menus/toolButton';
import type { Layer } from '../../model/DraggableItemStore';
import { flip } from '../../model/image/images';
import type { LayerKindViews } from '../LayerKindViews';
import { CanvasImage } from './CanvasImage';
import { replace, selectPlayerFace } from './choosePicture';
import { DraggableImage } from './DraggableImage';
import { createSticker, crop, download, extractFace, filter, removeBackground } from './imageOperations';
import { pictureState } from './layerPictures';

export const stickerButton = (host: EditorHost): MenuItem => ({
  title: tr('screens.contentCreator.menu.sticker'),
  customIcon: StickerIcon,
  newKey: 'logoNewSticker',
  context: EditorCopilotScreen.getInstance().getContext('AISticker'),
  onPress: () => selectPlayerFace(host, (player) => void createSticker(player, host)),
});

function tintColorMenu({ document, menu }: EditorHost): void {
  const tint = (tintColor?: string) => document.activeOf('image')?.update({ tintColor });
  const current = document.activeOf('image')?.record.tintColor;
  menu.open(tintColorMenu, {
    type: 'color',
    store: colorRow({ current, onColor: tint, onDisable: tint }),
  });
}

function buttons(layer: Layer<'image'>, host: EditorHost): MenuItem[] {
  const tour = EditorImageCopilotScreen.getInstance();
  const onceShown = (items: MenuItem[]) => (pictureState(layer.record.source) === 'shown' ? items : []);
  return [
    {
      title: tr('screens.contentCreator.photo.replace'),
      customIcon: ReplaceIcon,
      onPress: () => replace(layer, host),
    },
    ...onceShown([
      {
        title: tr('screens.contentCreator.photo.extractPlayer'),
        customIcon: FaceExtractIcon,
        newKey: 'extractFaceNewUpdate',
        context: tour.getContext('ExtractPlayerMenu'),
        onPress: () => extractFace(layer, host),
      },
      {
        title: tr('screens.contentCreator.removeBackground'),
        customIcon: RemoveBackgroundIcon,
        newKey: 'removeBackgroundNewUpdate',
        onPress: () => void removeBackground(layer, host),
      },
    ]),
    {
      title: tr('screens.contentCreator.photo.download'),
      icon: 'download-outline',
      onPress: () => void download(layer),
    },
    {
      title: tr('screens.contentCreator.options.filter'),
      customIcon: EffectIcon,
      context: tour.getContext('FilterMenuImage'),
      onPress: () => filter(layer, host),
    },
    {
      title: tr('screens.contentCreator.player.crop'),
      icon: 'crop-outline',
      onPress: () => void crop(layer),
    },
    ...decorationButtons(host, 'opacity'),
    ...onceShown(decorationButtons(host, 'border', 'shadow')),
    toolButton(host, tintColorMenu, {
      title: tr('screens.contentCreator.photo.tintColor'),
      icon: 'color-palette-outline',
    }),
    { title: tr('screens.contentCreator.player.flip'), icon: 'flip-2-outline', onPress: () => flip(layer) },
  ];
}

export const imageLayer: LayerKindViews<'image'> = {
  Drawing: CanvasImage,
  View: DraggableImage,
  buttons,
};
