export type PriceField = 'latestPsPrice' | 'latestXboxPrice' | 'latestPcPrice';

export interface PricedPlayer extends Partial<Readonly<Record<PriceField, number | null>>> {
  readonly season?: string | null;
}

/** From this season on all consoles share one market. */
const SHARED_MARKET_SEASON = '23';

/**
 * The field that is shown, filtered and sorted by. Seasons compare as text, so an id that begins with a
 * letter is later than any number.
 */
export function priceField(
  season: string | null | undefined,
  platform: string | null | undefined,
): PriceField {
  if (platform === 'pc') return 'latestPcPrice';
  const hasOwnMarket = platform === 'xbox' && season && season < SHARED_MARKET_SEASON;
  return hasOwnMarket ? 'latestXboxPrice' : 'latestPsPrice';
}

export function playerPrice(player: PricedPlayer, platform: string | null | undefined): number {
  return player[priceField(player.season, platform)] ?? 0;
}

/** What a bought card has gained or lost since. */
export function priceDifference(
  { player, purchasePrice }: { player: PricedPlayer; purchasePrice?: number | null },
  platform: string | null | undefined,
): number {
  return purchasePrice ? playerPrice(player, platform) - purchasePrice : 0;
}
