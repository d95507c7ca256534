import { capitalize } from '../../../core/text/format';
import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { removePlayerFromState } from '../../../squad/model/cardOperations';
import type { SquadCard } from '../../../squad/model/squadCard';
import { pitchActions } from '../../../squad/screen/pitchActions';
import type { EditorHost } from '../../EditorHost';
import type { Layer } from '../../model/DraggableItemStore';
import { editedSquad } from '../../model/squad/squadEdits';

/** The squad builder's actions, except that a tap on a card only offers to remove it. */
export function squadActions(layer: Layer<'squad'>, { navigation }: EditorHost) {
  const squad = editedSquad(layer);
  const options = [capitalize(tr('screens.squads.removeFromSquad')), tr('common.cancel')];
  return {
    ...pitchActions(squad, navigation),
    onPress: (card: SquadCard) =>
      dialogs.actionSheet({ options, destructiveButtonIndex: 0, cancelButtonIndex: 1 }, (choice) => {
        if (choice === 0) squad.edit({ cards: removePlayerFromState(squad.cards, card, squad.context) });
      }),
  };
}
