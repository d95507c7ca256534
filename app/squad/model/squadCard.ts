import type { PlayerList } from '../../api/generated/playerFragments';
import type { Card } from '../../api/generated/squadFragments';
import { squadPosition, type Ownership } from '../../game/tables';

/** A card of the squad on screen: a saved card or one that was added on the device, plus its chemistry. */
export interface SquadCard extends Omit<Card, 'id'>, Ownership {
  /** Only saved cards have one. */
  id?: string;
  chemistry?: number;
  wrongPosition?: boolean;
  /** Added on the device since the squad was loaded. */
  temp?: boolean;
}

/** Creates a card in a slot, which is given by its id or its number. */
export function makePlayer(player: PlayerList, slot: string | number): SquadCard {
  return {
    __typename: 'Card',
    player,
    position: player.position,
    squadPosition: typeof slot === 'number' ? squadPosition(slot) : slot,
    loyalty: false,
    wlReward: false,
    tradable: true,
    chemistry: 0,
    chemistryStyle: 'basic',
    temp: true,
    firstOwner: false,
  };
}
