/**
 * What the quiz store sells, in coins. The server accepts these offers and no others.
 * An item of 0 days lasts for the running game.
 */
export const quizPrices = {
  enters: [
    { count: 1, price: 60 },
    { count: 5, price: 250 },
  ],
  lives: [
    { count: 1, price: 55 },
    { count: 3, price: 150 },
    { count: 9, price: 400 },
  ],
  scoreBoosters: [
    { days: 0, ratio: 2, price: 80 },
    { days: 1, ratio: 2, price: 400 },
    { days: 1, ratio: 3, price: 1100 },
  ],
  timeFreezes: [
    { days: 0, price: 180 },
    { days: 1, price: 900 },
  ],
};
