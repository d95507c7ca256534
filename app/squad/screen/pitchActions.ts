import { pickFilter } from '../../core/navigation/pickFilter';
import { formationCards } from '../../game/tables';
import { localizedAlert, showFormationPicker } from '../../ui';
import { swapPlayers } from '../model/cardOperations';
import type { EditedSquad } from '../model/EditedSquad';
import { selectManagerOption } from '../model/manager';
import type { PitchViewProps } from '../pitch/PitchView';
import { addPlayer } from './pickPlayers';
import type { SquadNavigation } from './useSquadDraft';

/** A Brazilian of the Premier League. */
const defaultManager = { managerNation: '54', managerLeague: '13' };
const noManager = { managerNation: '', managerLeague: '' };

/** Returns the handlers for taps and drops on the pitch. */
export function pitchActions(draft: EditedSquad, navigation: SquadNavigation) {
  const onPressManagerNation = () =>
    pickFilter(navigation, 'nation', ({ id }) => draft.edit({ managerNation: id }));
  const onPressManagerLeague = () =>
    pickFilter(navigation, 'league', ({ id }) => draft.edit({ managerLeague: id }));

  return {
    onPressManagerNation,
    onPressManagerLeague,
    onPressManager() {
      const { managerNation, managerLeague } = draft.context;
      if (managerNation && managerLeague) {
        return selectManagerOption(onPressManagerNation, onPressManagerLeague, () => draft.edit(noManager));
      }
      localizedAlert('screens.squads.manager.alertTitle', 'screens.squads.manager.alertText', [
        { text: 'common.cancel', style: 'cancel' },
        { text: 'common.ok', onPress: () => draft.edit(defaultManager) },
      ]);
    },
    onAdd: (slot) => addPlayer(draft, navigation, slot),
    onSwap: (card, occupantIndex, slot) =>
      draft.edit({ cards: swapPlayers(draft.cards, card, occupantIndex, slot, draft.context) }),
    onChangeFormation: () =>
      showFormationPicker(draft.context.formation.title, (title) => {
        const formation = formationCards.find((other) => other.title === title);
        if (formation && formation !== draft.context.formation) draft.edit({ formation: formation.name });
      }),
  } satisfies Partial<PitchViewProps>;
}
