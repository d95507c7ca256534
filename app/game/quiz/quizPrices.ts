/**
 * The items of the quiz store, priced in coins. The server accepts only these offers.
 * An item with 0 days lasts for the current game.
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
