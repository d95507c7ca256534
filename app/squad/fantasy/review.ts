import type { FantasySquadDetails } from '../../api/generated/squadFragments';
import { type Fees, isInSquad, listTrades, type Trade, updatePrices } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';
import type { FreshPrice } from '../screen/SquadDraft';

/** A fantasy squad as it is stored, and what the user has made of it. */
export interface Changes {
  initialSquad: Pick<FantasySquadDetails, 'cards' | 'platform'>;
  currentPlayers: readonly SquadCard[];
  boostsIds: readonly string[];
}

/** Asks for the players of both line-ups. */
export function priceFilter({ initialSquad, currentPlayers }: Changes) {
  const players = [...initialSquad.cards, ...currentPlayers].filter(isInSquad).map(({ player }) => player);
  const seasons = [...new Set(players.map(({ season }) => season))];
  // A squad kept from last season may hold cards of two.
  const ofSeason = (season: string) => {
    const ids = players.filter((player) => player.season === season).map(({ id }) => id);
    return { AND: [{ id_in: [...new Set(ids)] }, { season }] };
  };
  return seasons.length === 1 ? ofSeason(seasons[0]!) : { OR: seasons.map(ofSeason) };
}

/** The trades that move coins, at the fresh prices. A player without one keeps his last, as he does in the save. */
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
