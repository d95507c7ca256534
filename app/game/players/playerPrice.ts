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

/** A price in a few characters: "950", "1.5K", "16K", "1.25M". */
export function formatPrice(value: number | null | undefined): string {
  if (!value) return '0';
  if (value > 1_000_000) return `${(value / 1_000_000).toFixed(2).replace('.00', '')}M`;
  if (value > 10_000) return `${Math.round(value / 1000)}K`;
  if (value > 1000) return `${(value / 1000).toFixed(1).replace('.0', '')}K`;
  return String(value);
}
