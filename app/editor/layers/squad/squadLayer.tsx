import { pitchPerspective } from '../../../core/media/images';
import { navigate } from '../../../core/navigation/navigate';
import { openPicker } from '../../../core/navigation/openPicker';
import { SquadNavigatorNodes } from '../../../core/navigation/routes';
import { rootStore } from '../../../core/rootStore';
import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { ChemistryIcon, type MenuItem, Picture, PitchIconTab } from '../../../ui';
import type { EditorHost } from '../../EditorHost';
import { SliderStore } from '../../menus/SliderStore';
import { toggleButton } from '../../menus/toolButton';
import type { Layer } from '../../model/DraggableItemStore';
import { makeSquad } from '../../model/squad/squadEdits';
import { type LayerKindViews, TileItemWidth } from '../LayerKindViews';
import { DraggableSquad } from './DraggableSquad';
import { squadActions } from './squadActions';

const MIN_CARD_SIZE = 0.93;

export function addSquad({ document, navigation }: EditorHost): void {
  const options = [
    tr('screens.squads.new'),
    tr('screens.contentCreator.squad.selectExistingSquad'),
    tr('common.cancel'),
  ];
  dialogs.actionSheet({ options, cancelButtonIndex: 2 }, (choice) => {
    if (choice === 0) makeSquad(document);
    if (choice !== 1) return;
    openPicker(navigation, {
      open: () => navigate(navigation, SquadNavigatorNodes.SquadSelector),
      pop: rootStore.navigation.popSquadId,
      onPicked: (id) => makeSquad(document, id),
    });
  });
}

function sizeMenu({ document, menu }: EditorHost): void {
  const size = document.activeOf('squad')?.record.sizeMultiplier ?? MIN_CARD_SIZE;
  const store = new SliderStore({
    label: tr('screens.contentCreator.options.width'),
    min: 0,
    max: 25,
    step: 1,
    value: Math.round((size - MIN_CARD_SIZE) * 100),
    changeOnComplete: true,
    onChange: (value) => document.activeOf('squad')?.update({ sizeMultiplier: MIN_CARD_SIZE + value / 100 }),
  });
  menu.open(sizeMenu, { type: 'slider', store });
}

type Switch = 'smallCard' | 'transparentBackground' | 'hidePositions' | 'hideChemistry' | 'showManager';

// prettier-ignore
function buttons(layer: Layer<'squad'>, host: EditorHost): MenuItem[] {
  const toggle = (field: Switch) => () => layer.update({ [field]: !layer.record[field] });
  return [
    {
      title: tr('screens.squads.formation'),
      customIcon: (style) => PitchIconTab({ ...style, width: 35 }),
      onPress: squadActions(layer, host).onChangeFormation,
    },
    { title: tr('screens.contentCreator.squad.version'), icon: 'shield-outline', onPress: toggle('smallCard') },
    toggleButton(host, sizeMenu, { title: tr('screens.contentCreator.player.version'), icon: 'expand-outline' }),
    { title: tr('screens.contentCreator.squad.background'), icon: 'square-outline', onPress: toggle('transparentBackground') },
    { title: tr('screens.editor.positionTitle').toLowerCase(), icon: 'shuffle-outline', onPress: toggle('hidePositions') },
    { title: tr('screens.squads.chemistry'), customIcon: ChemistryIcon, onPress: toggle('hideChemistry') },
    { title: tr('screens.contentCreator.squad.manager'), icon: 'person-outline', onPress: toggle('showManager') },
  ];
}

const tile = { width: TileItemWidth, height: TileItemWidth };

export const squadLayer: LayerKindViews<'squad'> = {
  View: DraggableSquad,
  Tile: () => <Picture source={pitchPerspective.imageSource} fit="fill" style={tile} />,
  buttons,
};
