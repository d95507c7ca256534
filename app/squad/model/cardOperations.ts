import type { PlayerList } from '../../api/generated/playerFragments';
import {
  autoPosition,
  calcPlayersChemistry,
  cardInSlot,
  isStarter,
  positionIndex,
  squadPosition,
  type Formation,
  type FormationLinks,
  type ManagerId,
} from '../../game/tables';
import { makePlayer, type SquadCard } from './squadCard';

// Each operation returns a new list and doesn't change the given one.

/** All that chemistry depends on, besides the cards. */
export interface ChemistryContext {
  formation: Formation;
  connections: FormationLinks;
  newChemistry: boolean;
  managerNation?: ManagerId;
  managerLeague?: ManagerId;
}

type Cards = readonly SquadCard[];

export function withChemistry(cards: Cards, context: ChemistryContext): SquadCard[] {
  const { formation, connections, newChemistry, managerNation, managerLeague } = context;
  return calcPlayersChemistry(cards, formation, connections, newChemistry, managerNation, managerLeague);
}

/** The player's id isn't enough: a pack can add a duplicate of a starter to the reserve. */
const isSameCard = (a: SquadCard, b: SquadCard) =>
  a.player.id === b.player.id && a.squadPosition === b.squadPosition && a.id === b.id;

function changeCard(cards: Cards, card: SquadCard, change: Partial<SquadCard>): SquadCard[] {
  return cards.map((other) => (isSameCard(other, card) ? { ...other, ...change } : other));
}

function inSlot(card: SquadCard, slot: number, { formation }: ChemistryContext): SquadCard {
  return { ...card, squadPosition: squadPosition(slot), position: autoPosition(card, formation, slot) };
}

export function addPlayerToState(cards: Cards, player: PlayerList, slot: number, context: ChemistryContext) {
  return withChemistry([...cards, inSlot(makePlayer(player, slot), slot, context)], context);
}

/** The new card inherits nothing from the one it replaces. An empty slot stays empty. */
export function changePlayerToState(
  cards: Cards,
  player: PlayerList,
  slot: number,
  context: ChemistryContext,
) {
  const occupant = cardInSlot(cards, slot);
  if (!occupant) return [...cards];
  const replacement = inSlot(makePlayer(player, slot), slot, context);
  return withChemistry(
    cards.map((card) => (card === occupant ? replacement : card)),
    context,
  );
}

/** `occupantIndex` is the index in `cards` of the card in the target slot, or -1. */
export function swapPlayers(
  cards: Cards,
  moving: SquadCard,
  occupantIndex: number,
  targetSlot: number,
  context: ChemistryContext,
) {
  const swapped = cards.map((card, index) => {
    if (isSameCard(card, moving)) return inSlot(card, targetSlot, context);
    if (index !== occupantIndex) return card;
    // A card that is pushed to the bench keeps the position it played.
    return isStarter(moving)
      ? inSlot(card, positionIndex(moving.squadPosition), context)
      : { ...card, squadPosition: moving.squadPosition };
  });
  return withChemistry(swapped, context);
}

export function removePlayerFromState(cards: Cards, card: SquadCard, context: ChemistryContext) {
  return withChemistry(
    cards.filter((other) => !isSameCard(other, card)),
    context,
  );
}

export function changePlayerVersion(
  cards: Cards,
  player: PlayerList,
  slotId: string,
  context: ChemistryContext,
) {
  return withChemistry(
    cards.map((card) => (card.squadPosition === slotId ? makePlayer(player, slotId) : card)),
    context,
  );
}

export function changePlayerPosition(
  cards: Cards,
  card: SquadCard,
  position: string,
  context: ChemistryContext,
) {
  return withChemistry(changeCard(cards, card, { position }), context);
}

export function changePlayerLoyalty(cards: Cards, card: SquadCard, context: ChemistryContext) {
  return withChemistry(changeCard(cards, card, { loyalty: !card.loyalty }), context);
}

export function changePlayerChemistry(cards: Cards, card: SquadCard, chemistryStyle: string) {
  return changeCard(cards, card, { chemistryStyle });
}

/** A reward card can't be traded. */
export function changePlayerReward(cards: Cards, card: SquadCard) {
  return changeCard(cards, card, { wlReward: !card.wlReward, tradable: card.wlReward });
}

export function changePlayerTradable(cards: Cards, card: SquadCard) {
  return changeCard(cards, card, { tradable: !card.tradable });
}
