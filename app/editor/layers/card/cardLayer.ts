import type { PlayerList } from '../../../api/generated/playerFragments';
import { pickPlayer } from '../../../core/navigation/pickPlayer';
import { rootStore } from '../../../core/rootStore';
import { factsOf } from '../../../game/tables';
import { tr } from '../../../i18n/tr';
import { confirmAlert, type MenuItem } from '../../../ui';
import type { EditorHost } from '../../EditorHost';
import { pickDesign } from '../../library/pickers';
import { opacityMenu } from '../../menus/decorationMenus';
import { toggleButton } from '../../menus/toolButton';
import {
  type CardLayer,
  changeCard,
  makePlayer,
  replacePlayer,
  resizeAll,
  toggleCardVersion,
} from '../../model/card/cardLayers';
import { addPlaystyle, isLocked } from '../../model/card/playerCard';
import { openCardEditor } from '../customCard/openCardEditor';
import type { LayerKindViews } from '../LayerKindViews';
import { changeDetails } from './cardEdits';
import { findDesignAuthor } from './designAuthor';
import { DraggablePlayer, LightPlayerTile } from './DraggablePlayer';
import { download4K } from './LargeCard';

/** Opens the players list for a card of either kind. */
export const selectPlayer = ({ navigation }: EditorHost, onPicked: (player: PlayerList) => void) =>
  pickPlayer(navigation, { showCareerButton: true }, ({ player }) => onPicked(player));

function buttons(layer: CardLayer, host: EditorHost): MenuItem[] {
  const { document, navigation } = host;
  const { card, infoDisabled } = layer.record;
  const { classic, playstyles } = factsOf(card.player.season);
  const convertible = !classic && !isLocked(card.player, rootStore.auth.uid);
  const all: (MenuItem | false)[] = [
    {
      icon: 'shield-outline',
      title: tr('screens.contentCreator.player.rarity'),
      newKey: 'rarityNewUpdate',
      onPress: () =>
        pickDesign(navigation, card.player, (playerVersion) =>
          changeDetails(layer, { playerVersion, version: playerVersion.id }),
        ),
    },
    {
      icon: 'refresh-outline',
      title: tr('screens.contentCreator.photo.replace'),
      onPress: () =>
        selectPlayer(host, (player) => {
          replacePlayer(layer, player);
          void findDesignAuthor(layer);
        }),
    },
    {
      icon: 'download-outline',
      title: tr('screens.contentCreator.player.download'),
      newKey: 'download4KNewUpdate',
      onPress: () => void download4K(layer),
    },
    playstyles && {
      icon: 'plus-circle-outline',
      title: tr('screens.squads.playstyles'),
      newKey: 'playstylesNewUpdate',
      onPress: () => changeCard(layer, addPlaystyle),
    },
    {
      icon: 'swap-outline',
      title: tr('screens.contentCreator.player.version'),
      onPress: () => toggleCardVersion(layer),
    },
    {
      icon: 'grid-outline',
      title: tr('screens.contentCreator.player.resize'),
      onPress: () => resizeAll(document, layer),
    },
    convertible && {
      icon: 'edit-outline',
      title: tr('screens.contentCreator.edit'),
      onPress: () =>
        confirmAlert(tr('screens.contentCreator.playerConversion'), tr('screens.contentCreator.edit'), () =>
          openCardEditor(host, layer),
        ),
    },
    playstyles && {
      icon: 'info-outline',
      title: 'info',
      onPress: () => layer.update({ infoDisabled: !infoDisabled }),
    },
    toggleButton(host, opacityMenu, {
      icon: 'droplet-outline',
      title: tr('screens.contentCreator.text.opacity'),
    }),
  ];
  return all.filter((button) => button !== false);
}

export const addCard = (host: EditorHost) =>
  selectPlayer(host, (player) => void findDesignAuthor(makePlayer(host.document, player)));

export const cardLayer: LayerKindViews<'lightPlayer'> = {
  View: DraggablePlayer,
  Tile: LightPlayerTile,
  buttons,
  onSelect: (_, { menu }) => menu.close(),
};
