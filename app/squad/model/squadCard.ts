import type { PlayerList } from '../../api/generated/playerFragments';
import type { Card } from '../../api/generated/squadFragments';
import { squadPosition, type Ownership } from '../../game/tables';

/** A card as a screen holds it: the server's record, or one made on the device, with its chemistry. */
export interface SquadCard extends Omit<Card, 'id'>, Ownership {
  /** Only a saved card has one. */
  id?: string;
  chemistry?: number;
  wrongPosition?: boolean;
  /** Added on the device since the squad was loaded. */
  temp?: boolean;
}

/** A fresh card in a slot, given by its id or its number. */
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
