// The edits that start with a tap on an element of a selected card.
import type { PlayerList } from '../../../api/generated/playerFragments';
import { shownStats } from '../../../cards/cardStats';
import { chooseCardImage, showPickerFailure } from '../../../core/media/picking';
import { pickFilter } from '../../../core/navigation/pickFilter';
import { rootStore } from '../../../core/rootStore';
import { CardOption } from '../../../game/enums';
import { formatPlayerStat } from '../../../game/tables';
import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { hideThemedPicker, showChemistryPicker, showPlaystylesPicker } from '../../../ui';
import type { EditorHost } from '../../EditorHost';
import { cardAssetGroups, pickAsset } from '../../library/pickers';
import { type CardLayer, changeCard } from '../../model/card/cardLayers';
import {
  type HideableElement,
  toggleEmpty,
  updatePlayerDetails,
  updatePlaystyle,
} from '../../model/card/playerCard';
import { statTags } from '../../model/customCard/cardElements';
import { PlayerItemTag } from '../../model/customCard/PlayerItemTag';
import { faceOfPlayer, photoSizeFor, showPlayerImageEditor } from './faces';
import { showValuePicker } from './valuePickers';

type Edit = (layer: CardLayer, host: EditorHost) => void;

export function changeDetails(layer: CardLayer, details: Partial<PlayerList> | undefined): void {
  if (details) changeCard(layer, (card) => updatePlayerDetails(card, details));
}

const toggle = (layer: CardLayer, element: HideableElement) =>
  changeCard(layer, (card) => toggleEmpty(card, element, rootStore.auth.uid));

function chooseOptionImage(
  layer: CardLayer,
  element: Exclude<HideableElement, 'avatar'>,
  onChange: () => void,
) {
  const options = [tr('common.emptyOption'), tr('common.changeOption'), tr('common.cancel')];
  const title = tr(`screens.editor.${element}Title`);
  dialogs.actionSheet({ title, options, cancelButtonIndex: 2 }, (index) => {
    if (index === 0) toggle(layer, element);
    if (index === 1) onChange();
  });
}

const editPosition: Edit = (layer, { navigation }) =>
  chooseOptionImage(layer, 'position', () =>
    pickFilter(navigation, 'position', ({ id }) => changeDetails(layer, { position: id })),
  );

const editBadge =
  (element: 'nation' | 'club' | 'league'): Edit =>
  (layer, { navigation }) =>
    chooseOptionImage(layer, element, () =>
      pickAsset(navigation, cardAssetGroups[element], ({ imagePath }) =>
        changeDetails(layer, { [element]: imagePath }),
      ),
    );

/** Stores the value as the text that the user has chosen, since it may be "??". */
function editValue(layer: CardLayer, field: string, shown: number | null | undefined, tag?: string): void {
  showValuePicker(formatPlayerStat(shown), (text) => changeDetails(layer, { [field]: text }), undefined, tag);
}

const editPlaystyle =
  (index: number): Edit =>
  (layer) =>
    showPlaystylesPicker(
      layer.record.card.player.playstylePlusList[index],
      (playstyle) => changeCard(layer, (card) => updatePlaystyle(card, playstyle, index)),
      true,
    );

const editChemistry: Edit = (layer) =>
  showChemistryPicker(
    layer.record.card.chemistryStyle,
    (chemistryStyle) => changeCard(layer, (card) => ({ ...card, chemistryStyle })),
    true,
  );

async function editImage(layer: CardLayer, { navigation }: EditorHost): Promise<void> {
  const { player, blur = false, emptyImage = false } = layer.record.card;
  const { width, height } = photoSizeFor(player);
  const choice = await chooseCardImage(width, height, blur, emptyImage, dialogs.actionSheet);
  if (choice === 'blur') return changeCard(layer, (card) => ({ ...card, blur: !card.blur }));
  if (choice === 'empty') return toggle(layer, 'avatar');
  if (choice === 'player') return changeDetails(layer, await faceOfPlayer(navigation));
  const path = choice === 'existing' ? player.avatar : choice.path;
  if (path) changeDetails(layer, await showPlayerImageEditor(navigation, player, path));
}

const edits: Partial<Record<CardOption, Edit>> = {
  [CardOption.Image]: (layer, host) =>
    void layer.whileLoading(editImage(layer, host)).catch(showPickerFailure),
  [CardOption.Rating]: (layer) =>
    editValue(layer, 'rating', layer.record.card.player.rating, PlayerItemTag.Rating),
  [CardOption.Position]: editPosition,
  [CardOption.Nation]: editBadge('nation'),
  [CardOption.Club]: editBadge('club'),
  [CardOption.League]: editBadge('league'),
  [CardOption.Chemistry]: editChemistry,
  [CardOption.PlaystylePlus1]: editPlaystyle(0),
  [CardOption.PlaystylePlus2]: editPlaystyle(1),
  [CardOption.PlaystylePlus3]: editPlaystyle(2),
  [CardOption.PlaystylePlus4]: editPlaystyle(3),
};

/** Starts the edit of an element. The name is not among them: `DraggablePlayer` shows a dialog for it. */
export function onEditPlayerCard(option: CardOption, layer: CardLayer, host: EditorHost): void {
  hideThemedPicker();
  const stats = shownStats(layer.record.card.player);
  const index = stats.findIndex(({ valueOption, labelOption }) =>
    [valueOption, labelOption].includes(option),
  );
  const stat = stats[index];
  if (stat) editValue(layer, stat.field, stat.value, statTags[index]?.value);
  else edits[option]?.(layer, host);
}
