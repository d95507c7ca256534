import { quizPrices } from '../../app/game/tables.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { DAY } from '../base/durations.ts';
import { spendCoins } from '../users/coins.ts';
import { callingUser } from '../users/users.ts';
import { changeQuizState, type QuizState } from './quizState.ts';

/** What an item does to the lasting state. Lives and one-game items have none: they act in the app. */
type Effect<Offer> = (offer: Offer, state: QuizState, now: number) => Partial<QuizState>;

function sell<Offer extends Record<string, number> & { price: number }>(
  offers: Offer[],
  effect?: Effect<Offer>,
) {
  return (_: unknown, asked: Record<string, number>, context: Context) => {
    const { db, caller, clock } = context;
    const offer = offers.find((one) =>
      Object.entries(asked).every(([detail, value]) => one[detail] === value),
    );
    if (!offer || !spendCoins(db, caller.id, offer.price)) return null;
    if (effect) changeQuizState(db, caller.id, (state) => effect(offer, state, clock.now()));
    return callingUser(context);
  };
}

const forOneGame = ({ days }: { days: number }) => days === 0;
const forDays = ({ days }: { days: number }) => days > 0;
const { enters, lives, scoreBoosters, timeFreezes } = quizPrices;

// An item bought while the same one runs (a double tap) adds its days instead of being lost.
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
