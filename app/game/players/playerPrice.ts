import { factsOf, gameSeasonOf } from '../seasons.ts';

export type PriceField = 'latestPsPrice' | 'latestXboxPrice' | 'latestPcPrice';

export interface PricedPlayer extends Partial<Readonly<Record<PriceField, number | null>>> {
  readonly season?: string | null;
}

/** Cards of the app's own seasons ("KOVIRA22") are always on the market that all consoles share. */
export const hasXboxMarket = (season: string): boolean =>
  season === gameSeasonOf(season) && factsOf(season).xboxMarket;

/** The price field to show, filter and sort by. */
export function priceField(
  season: string | null | undefined,
  platform: string | null | undefined,
): PriceField {
  if (platform === 'pc') return 'latestPcPrice';
  return platform === 'xbox' && season && hasXboxMarket(season) ? 'latestXboxPrice' : 'latestPsPrice';
}

export function playerPrice(player: PricedPlayer, platform: string | null | undefined): number {
  return player[priceField(player.season, platform)] ?? 0;
}

/** How much a bought card has gained or lost since its purchase. */
export function priceDifference(
  { player, purchasePrice }: { player: PricedPlayer; purchasePrice?: number | null },
  platform: string | null | undefined,
): number {
  return purchasePrice ? playerPrice(player, platform) - purchasePrice : 0;
}
