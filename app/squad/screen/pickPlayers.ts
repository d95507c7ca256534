import type { PlayerList } from '../../api/generated/playerFragments';
import { showError } from '../../core/errors/flashMessages';
import { pickPlayer } from '../../core/navigation/pickPlayer';
import { cardInSlot, initialFilters, squadPosition } from '../../game/tables';
import { tr } from '../../i18n/tr';
import {
  FilterFactory,
  makePriceRangeFilter,
  type PlayerFilterItem,
  PROPOSED,
} from '../../players/filters/playerFilters';
import { addPlayerToState, changePlayerToState } from '../model/cardOperations';
import type { EditedSquad } from '../model/EditedSquad';
import type { SquadNavigation } from './useSquadDraft';

const LOWEST_PRICE = 200;

/** Returns the filters for an empty starting slot: its position and, with a budget, the price. */
export function proposedFilters(draft: EditedSquad, slot: number): PlayerFilterItem[] {
  const { formation, newChemistry } = draft.context;
  const required = formation.cards[slot]?.pos;
  if (!required) return [];
  const positions = newChemistry ? [required] : initialFilters[required].card;
  const filters = positions.flatMap((position) => FilterFactory.fromPosition(position, true) ?? []);
  const coins = draft.budget?.coins ?? 0;
  // A user without coins may buy a player first and sell another one afterwards.
  if (coins < LOWEST_PRICE) return filters;
  return [...filters, makePriceRangeFilter(LOWEST_PRICE, coins, PROPOSED)];
}

/** Returns whether the squad already has this player, and tells the user if it does. */
export function refusesDouble(draft: EditedSquad, { id }: PlayerList): boolean {
  const isDouble = draft.cards.some((card) => card.player.id === id);
  if (isDouble) showError('', tr('screens.squads.duplicatePlayer'));
  return isDouble;
}

/** In another user's squad, the user can look at the list but not pick anyone. */
function pickFor(draft: EditedSquad, navigation: SquadNavigation, slot: number, filters: PlayerFilterItem[]) {
  if (!navigation.isFocused()) return;
  const { context, cards, budget } = draft;
  const params = {
    filters,
    altPositions: context.newChemistry,
    fantasy: !!budget,
    platform: budget?.platform,
    currentSquad: { ...context, currentPlayers: cards, squadPosition: squadPosition(slot) },
  };
  pickPlayer(navigation, params, ({ player }) => {
    if (!draft.editable || refusesDouble(draft, player)) return;
    // Checked only now: a response may have filled or emptied the slot while the list was open.
    const put = cardInSlot(draft.cards, slot) ? changePlayerToState : addPlayerToState;
    draft.edit({ cards: put(draft.cards, player, slot, draft.context) });
  });
}

export const addPlayer = (draft: EditedSquad, navigation: SquadNavigation, slot: number) =>
  pickFor(draft, navigation, slot, proposedFilters(draft, slot));

export const replacePlayer = (
  draft: EditedSquad,
  navigation: SquadNavigation,
  slot: number,
  filter: PlayerFilterItem | undefined,
) => pickFor(draft, navigation, slot, filter ? [filter] : []);
