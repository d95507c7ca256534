import type { FantasySquadDetails } from '../../api/generated/squadFragments';
import { type Fees, isInSquad, listTrades, type Trade, updatePrices } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';
import type { FreshPrice } from '../screen/SquadDraft';

/** A saved fantasy squad and the user's changes to it. */
export interface Changes {
  initialSquad: Pick<FantasySquadDetails, 'cards' | 'platform'>;
  currentPlayers: readonly SquadCard[];
  boostsIds: readonly string[];
}

/** Selects the players of both line-ups. */
export function priceFilter({ initialSquad, currentPlayers }: Changes) {
  const players = [...initialSquad.cards, ...currentPlayers].filter(isInSquad).map(({ player }) => player);
  const seasons = [...new Set(players.map(({ season }) => season))];
  // A squad from last season may contain cards of two seasons.
  const ofSeason = (season: string) => {
    const ids = players.filter((player) => player.season === season).map(({ id }) => id);
    return { AND: [{ id_in: [...new Set(ids)] }, { season }] };
  };
  return seasons.length === 1 ? ofSeason(seasons[0]!) : { OR: seasons.map(ofSeason) };
}

/** Returns the trades that move coins, at current prices. A player without one keeps the last price. */
export function reviewedTrades(
  changes: Changes,
  prices: readonly FreshPrice[],
  fees: Fees,
): Trade<SquadCard>[] {
  const { initialSquad, currentPlayers, boostsIds } = changes;
  const saved = { cards: updatePrices(initialSquad.cards, prices) };
  const trades = listTrades(
    updatePrices(currentPlayers, prices),
    saved,
    initialSquad.platform ?? 'ps',
    boostsIds,
    fees,
  );
  return trades.filter(({ sell, buy, positionChange }) => sell || buy || positionChange);
}
