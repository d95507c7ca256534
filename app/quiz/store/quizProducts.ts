import type { QuizState } from '../../api/generated/quiz';
import { quizPrices } from '../../game/quiz/quizPrices';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { tr } from '../../i18n/tr';
import type { GameItems } from '../quizRoutes';

type Offer<Kind extends keyof typeof quizPrices> = (typeof quizPrices)[Kind][number];

function item(id: string, name: string, offer: { price: number; days?: number }) {
  const description = offer.days === 0 ? 'InGameDescription' : 'Description';
  return {
    id,
    title: tr(`screens.quizStore.${name}Title`),
    description: tr(`screens.quizStore.${name}${description}`),
    points: offer.price,
  };
}

const gamesOf = ({ days }: { days: number }) => (days === 0 ? 1 : 0);

const enters = (id: string, name: string, offer: Offer<'enters'>): QuizProduct => ({
  ...item(id, name, offer),
  type: 'enters',
  enters: offer.count,
});

const lives = (id: string, name: string, offer: Offer<'lives'>): QuizProduct => ({
  ...item(id, name, offer),
  type: 'live',
  lives: { count: offer.count },
});

const booster = (id: string, name: string, offer: Offer<'scoreBoosters'>): QuizProduct => ({
  ...item(id, name, offer),
  type: 'score',
  score: { days: offer.days, ratio: offer.ratio, count: gamesOf(offer) },
});

const freeze = (id: string, name: string, offer: Offer<'timeFreezes'>): QuizProduct => ({
  ...item(id, name, offer),
  type: 'time',
  time: { days: offer.days, count: gamesOf(offer) },
});

export const generalQuizProducts = [
  enters('1', 'oneEnter', quizPrices.enters[0]!),
  enters('2', 'fiveEnters', quizPrices.enters[1]!),
  booster('4', 'scoreBooster2x', quizPrices.scoreBoosters[1]!),
  booster('5', 'scoreBooster3x', quizPrices.scoreBoosters[2]!),
  freeze('6', 'unlimitedAnswerTime', quizPrices.timeFreezes[1]!),
];

/** The booster and the freeze have the same ids as the items that last for days. */
export const inGameQuizProducts = [
  lives('8', 'oneMoreLive', quizPrices.lives[0]!),
  lives('9', 'threeExtraLives', quizPrices.lives[1]!),
  lives('10', 'nineExtraLives', quizPrices.lives[2]!),
  booster('4', 'scoreBooster2x', quizPrices.scoreBoosters[0]!),
  freeze('6', 'unlimitedAnswerTime', quizPrices.timeFreezes[0]!),
];

/** Leaves out items that would add nothing to one that is already active, for a day or in the game. */
export function productsOnOffer(
  option: 'general' | 'inGame',
  user?: Partial<QuizState> | null,
  running?: GameItems,
): QuizProduct[] {
  return (option === 'general' ? generalQuizProducts : inGameQuizProducts).filter((product) => {
    if (product.type === 'score')
      return !user?.hasQuizScoreBoost && (product.score.ratio ?? 0) > (running?.scoreBoost ?? 1);
    if (product.type === 'time') return !user?.hasQuizTimeFreeze && !running?.timeFreeze;
    return true;
  });
}

/** Whether the item is passed to the current game. The server manages all others. */
export function isForRunningGame(product: QuizProduct): boolean {
  if (product.type === 'score') return product.score.days === 0;
  if (product.type === 'time') return product.time.days === 0;
  return product.type === 'live';
}
