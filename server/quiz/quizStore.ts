import { quizPrices } from '../../app/game/tables.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { DAY } from '../base/durations.ts';
import { spendCoins } from '../users/coins.ts';
import { callingUser } from '../users/users.ts';
import { changeQuizState, type QuizState } from './quizState.ts';

/**
 * How an item changes the stored state. Lives and items for one game have no effect here, only in the app.
 */
type Effect<Offer> = (offer: Offer, state: QuizState, now: number) => Partial<QuizState>;

function sell<Offer extends Record<string, number> & { price: number }>(
  offers: Offer[],
  effect?: Effect<Offer>,
) {
  return (_: unknown, order: Record<string, number>, context: Context) => {
    const { db, caller, clock } = context;
    const offer = offers.find((one) =>
      Object.entries(order).every(([detail, value]) => one[detail] === value),
    );
    if (!offer || !spendCoins(db, caller.id, offer.price)) return null;
    if (effect) changeQuizState(db, caller.id, (state) => effect(offer, state, clock.now()));
    return callingUser(context);
  };
}

const forOneGame = ({ days }: { days: number }) => days === 0;
const forDays = ({ days }: { days: number }) => days > 0;
const { enters, lives, scoreBoosters, timeFreezes } = quizPrices;

// If the user buys an item twice, perhaps by a double tap, the days of both are added.
export const quizStoreResolvers = {
  Mutation: {
    buyQuizEnter: sell(enters, ({ count }, state) => ({ entersLeft: state.entersLeft + count })),
    buyTimeFreeze: sell(timeFreezes.filter(forDays), ({ days }, state, now) => ({
      freezeUntil: Math.max(state.freezeUntil, now) + days * DAY,
    })),
    buyScoreBooster: sell(scoreBoosters.filter(forDays), ({ days, ratio }, state, now) => ({
      boostRatio: ratio,
      boostUntil: (ratio === state.boostRatio ? Math.max(state.boostUntil, now) : now) + days * DAY,
    })),
    buyQuizLife: sell(lives),
    buyTimeFreezeConsumable: sell(timeFreezes.filter(forOneGame)),
    buyScoreBoosterConsumable: sell(scoreBoosters.filter(forOneGame)),
  },
} satisfies Resolvers;
