import { RemoteImage } from '../../../core/media/RemoteImage';
import { tr } from '../../../i18n/tr';
import { EditorPlayerCopilotScreen } from '../../../tours/tours';
import { EffectIcon, PlayerReplaceIcon } from '../../../ui';
import { showFilters } from '../../filters/openers';
import { decorationButtons } from '../../menus/decorationButtons';
import { resizeAll } from '../../model/card/cardLayers';
import { selectPlayer } from '../card/cardLayer';
import { CanvasImage } from '../image/CanvasImage';
import type { LayerKindViews } from '../LayerKindViews';
import { DraggableEditablePlayer } from './DraggableEditablePlayer';
import { openCardEditor } from './openCardEditor';

export const customCardLayer: LayerKindViews<'editablePlayer'> = {
  Drawing: CanvasImage,
  View: DraggableEditablePlayer,
  hasViewContent: ({ player, infoDisabled }) => !infoDisabled || player.playstylePlusList.length > 0,
  buttons(layer, host) {
    const tour = layer.record.hasCopilot ? EditorPlayerCopilotScreen.getInstance() : undefined;
    return [
      {
        title: tr('screens.contentCreator.edit'),
        icon: 'edit-outline',
        onPress: () => openCardEditor(host, layer),
      },
      {
        title: tr('screens.contentCreator.photo.replace'),
        customIcon: PlayerReplaceIcon,
        context: tour?.getContext('ReplacePlayerButton'),
        onPress: () => selectPlayer(host, (player) => openCardEditor(host, layer, player)),
      },
      {
        title: 'info',
        icon: 'info-outline',
        onPress: () => layer.update({ infoDisabled: !layer.record.infoDisabled }),
      },
      {
        title: tr('screens.contentCreator.options.filter'),
        customIcon: EffectIcon,
        onPress: () =>
          showFilters(host, layer.record.source, {}, (uri) => layer.update({ source: new RemoteImage(uri) })),
      },
      {
        title: tr('screens.contentCreator.player.resize'),
        icon: 'grid-outline',
        context: tour?.getContext('ResizeAllPlayersButton'),
        onPress: () => resizeAll(host.document, layer),
      },
      ...decorationButtons(host, 'opacity', 'border', 'shadow'),
    ];
  },
};
