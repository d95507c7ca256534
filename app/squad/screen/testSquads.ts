import type { PlayerList } from '../../api/generated/playerFragments';
import type { FantasyCard, FantasySquadDetails } from '../../api/generated/squadFragments';
import { addPlayerToState } from '../model/cardOperations';
import { makePlayer } from '../model/squadCard';
import { SquadDraft } from './SquadDraft';

export const testPlayer = (id: string, price = 1000, more: Partial<PlayerList> = {}) =>
  ({
    id,
    fullname: id,
    season: '25',
    position: 'ST',
    altPositions: [],
    rating: 80,
    club: '1',
    league: '13',
    nation: '14',
    latestPsPrice: 1,
    latestPcPrice: price,
    ...more,
  }) as PlayerList;

export const boughtCard = (
  player: PlayerList,
  slot: string,
  more: Partial<FantasyCard> = {},
): FantasyCard => ({
  ...makePlayer(player, slot),
  id: `${player.id}-${slot}`,
  purchasePrice: 600,
  firstOwner: false,
  ...more,
});

/** The user's own squad on the PC market. */
export const testSquad = (cards: FantasyCard[], more: Partial<FantasySquadDetails> = {}) =>
  ({
    id: 'squad',
    name: 'Traders',
    formation: '433',
    mySquad: true,
    newChemistry: true,
    managerNation: '',
    managerLeague: '',
    platform: 'pc',
    coinsLeft: 5000,
    boostsLeft: 2,
    cards,
    ...more,
  }) as FantasySquadDetails;

export function openedDraft(squad: FantasySquadDetails) {
  const draft = new SquadDraft({ id: squad.id, placeholder: testSquad([], { id: 'none' }), viewOnly: false });
  draft.receive(squad);
  return draft;
}

export const addTo = (draft: SquadDraft, player: PlayerList, slot: number) =>
  draft.edit({ cards: addPlayerToState(draft.cards, player, slot, draft.context) });
