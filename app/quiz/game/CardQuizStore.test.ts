/*
 * Checks the scoring, levels, lives and products of a game without any screen. The games start
 * with 3 lives and the real CardQuizConfig, so changed points, thresholds or timeouts there also
 * change the numbers expected here.
 */
import { expect, test } from 'vitest';

import { CardOption } from '../../game/enums';
import { inGameQuizProducts } from '../store/quizProducts';
import { CardQuizConfig, type Difficulty } from './CardQuizConfig';
import { CardQuizStore } from './CardQuizStore';

const newGame = (level: Difficulty = 'easy', boost = 1) =>
  new CardQuizStore(3, level, boost, false, CardQuizConfig);
/**
 * A title that matches no product gives undefined, which fails only later, in applyProduct.
 */
const product = (title: string) => inGameQuizProducts.find((item) => item.title === title)!;

function answer(game: CardQuizStore, correct: boolean, times = 1) {
  for (let count = 0; count < times; count++) game.addAnswer(correct);
}

// Easy cards give 20 points, so the tenth right answer reaches 200 and medium. Ten at 40 make 600,
// ten at 80 make 1400, and two expert cards add 320, which gives 1720.
test.each([
  [9, 180, 'easy', 30, 3],
  [10, 200, 'medium', 25, 4],
  [20, 600, 'hard', 20, 5],
  [30, 1400, 'expert', 15, 6],
  [32, 1720, 'expert', 15, 6],
])('%i right answers make %i points and the level %s', (right, scores, difficulty, timeout, hidden) => {
  const game = newGame();
  // Costs one life but no points, hence the 2 lives in each row.
  answer(game, false);
  answer(game, true, right);
  expect([game.scores, game.difficulty, game.timeout, game.lives.count]).toEqual([
    scores,
    difficulty,
    timeout,
    2,
  ]);
  expect(new Set(game.hiddenElements).size).toBe(hidden);
  expect(game.hiddenElements[0]).toBe(CardOption.Name);
});

test('all cards of a level hide the same elements', () => {
  const game = newGame();
  const first = game.hiddenElements;
  answer(game, true, 9);
  // `toBe` compares identity: the array must not even be replaced by an equal one within a level.
  expect(game.hiddenElements).toBe(first);
});

test('a booster counts only for later answers', () => {
  const game = newGame();
  answer(game, true, 5);
  game.applyProduct(product('Score Booster 2x'));
  expect(game.scores).toBe(100);
  // This product has no ratio, so the boost stays at 2. Three answers at 40 lift 100 to 220 and
  // the level to medium; the fourth gives 2 × 40, which makes 300.
  const none = { id: '', title: '', description: '', points: 0 };
  game.applyProduct({ ...none, type: 'score', score: { days: 0, count: 1 } });
  answer(game, true, 4);
  expect([game.scores, game.difficulty]).toEqual([300, 'medium']);
});

test('the level rises by one step for each answer', () => {
  // One answer gives 2000 points, above every threshold, yet the level moves only from easy to
  // medium.
  const game = newGame('easy', 100);
  answer(game, true);
  expect([game.scores, game.difficulty]).toEqual([2000, 'medium']);
});

test('lives never fall below 0, and the user can buy more', () => {
  const game = newGame('hard');
  answer(game, false, 4);
  expect([game.lives.count, game.hasLives, game.difficulty]).toEqual([0, false, 'hard']);
  game.applyProduct(product('3 Extra Lives'));
  game.applyProduct(product('Unlimited Answer Time'));
  expect([game.lives.count, game.hasLives, game.timeFreeze]).toEqual([3, true, true]);
});
