import type { Context, Resolvers } from '../graph/Context.ts';
import { DAY } from '../base/durations.ts';
import { refuse } from '../graph/errors.ts';
import { dayNumber, priceOnDay, type Market } from './market.ts';
import { findPlayer } from './players.ts';

interface HistoryArgs {
  playerId: string;
  season: string;
  startDate: string;
  endDate: string;
}

const MAX_DAYS = 120;

/** Reads "2022-9-23" as well as "2022-09-23". */
function dayOf(text: string): number {
  const [, year, month, date] =
    /^(\d{4})-(\d\d?)-(\d\d?)$/.exec(text) ?? refuse('Write the day like 2025-9-23.');
  return dayNumber(Date.UTC(Number(year), Number(month) - 1, Number(date)));
}

const historyOn =
  (market: Market) =>
  (_: unknown, args: HistoryArgs, { db, clock }: Context) => {
    const player = findPlayer(db, { season: args.season, id: args.playerId });
    if (!player || player.worth === 0) return [];
    const today = dayNumber(clock.now());
    const first = Math.max(dayOf(args.startDate), dayNumber(player.addedOn), today - MAX_DAYS + 1);
    const last = Math.min(dayOf(args.endDate), today);
    return Array.from({ length: Math.max(last - first + 1, 0) }, (_, index) => ({
      timestamp: (first + index) * DAY,
      value: priceOnDay(player, market, first + index),
    }));
  };

export const priceHistory = {
  Query: { dailyPsPrice: historyOn('ps'), dailyPcPrice: historyOn('pc') },
} satisfies Resolvers;
