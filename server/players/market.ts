import { hasXboxMarket } from '../../app/game/players/playerPrice.ts';
import type { Database } from '../base/Database.ts';
import { Random } from '../base/Random.ts';
import { DAY } from '../base/durations.ts';

export type Market = 'ps' | 'pc' | 'xbox';

export interface Listing {
  id: string;
  season: string;
  worth: number;
  addedOn: number;
}

const MIN_PRICE = 200;
const levels: Record<Market, number> = { ps: 1, pc: 1.12, xbox: 0.96 };
const waves = [
  { days: 7, height: 0.035 },
  { days: 23, height: 0.07 },
  { days: 71, height: 0.12 },
];

/** Days since 1970, in UTC. */
export const dayNumber = (time: number) => Math.floor(time / DAY);

/**
 * Computes a price from the card and the day alone. So no history needs to be stored, and the chart always
 * ends at today's price. The price swings around the card's worth and is higher while the card is new.
 */
export function priceOnDay({ id, season, worth, addedOn }: Listing, market: Market, today: number): number {
  if (worth === 0) return 0;
  const card = new Random(`${season}/${id}`);
  const swing = waves.reduce(
    (sum, { days, height }) => sum + height * Math.sin(2 * Math.PI * (today / days + card.next())),
    0,
  );
  const noise = (new Random(`${id}/${market}/${today}`).next() - 0.5) * 0.05;
  const novelty = 0.4 * Math.exp(-Math.max(today - dayNumber(addedOn), 0) / 10);
  return inBiddingSteps(worth * levels[market] * (1 + swing + noise + novelty));
}

export function latestPrices(listing: Listing, today: number) {
  return {
    latestPsPrice: priceOnDay(listing, 'ps', today),
    latestPcPrice: priceOnDay(listing, 'pc', today),
    latestXboxPrice: priceOnDay(listing, hasXboxMarket(listing.season) ? 'xbox' : 'ps', today),
  };
}

/** Updates the stored prices, by which searches filter and sort. Yields after every few cards. */
export function* movePrices(db: Database, today: number): Generator<void> {
  for (let last = 0; ;) {
    const listings = db.all<Listing & { rowid: number }>(
      `SELECT rowid, id, season, worth, addedOn FROM players
       WHERE rowid > :last AND worth > 0 ORDER BY rowid LIMIT 10`,
      { last },
    );
    if (listings.length === 0) return;
    for (const listing of listings) {
      db.run(
        `UPDATE players
         SET latestPsPrice = :latestPsPrice, latestPcPrice = :latestPcPrice, latestXboxPrice = :latestXboxPrice
         WHERE rowid = :rowid`,
        { ...listing, ...latestPrices(listing, today) },
      );
    }
    last = listings.at(-1)!.rowid;
    yield;
  }
}

function inBiddingSteps(price: number): number {
  const step = price < 1000 ? 50 : price < 10_000 ? 100 : price < 100_000 ? 250 : 1000;
  return Math.max(Math.round(price / step) * step, MIN_PRICE);
}
