/*
 * Keeps the state of one game and derives its score, level and time limit. Each answer is recorded
 * with the level and boost in force, then a life may be lost, then the level may rise. The score
 * is computed from the recorded answers, so no separate total has to be kept in step. Products
 * change lives, boost or freeze for the rest of the game.
 */
import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { CardOption } from '../../game/enums';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { type CardQuizConfig, difficulties, type Difficulty } from './CardQuizConfig';
import { hiddenCardOptions, type Random } from './draws';

/** Stores its own level and boost, so that a later booster never changes its points. */
interface Answer {
  correct: boolean;
  difficulty: Difficulty;
  scoreBoost: number;
}

/** The lives, score and level of one game. */
export class CardQuizStore {
  lives: { count: number };
  difficulty: Difficulty;
  answers: Answer[] = [];
  scoreBoost: number;
  timeFreeze: boolean;
  /** Chosen at random once per level. MobX would recompute a getter each time while nothing observes it. */
  hiddenElements: readonly CardOption[];
  readonly config: CardQuizConfig;
  readonly #random: Random;

  constructor(
    count: number,
    difficulty: Difficulty,
    scoreBoost: number,
    timeFreeze: boolean,
    config: CardQuizConfig,
    random: Random = Math.random,
  ) {
    this.lives = { count };
    this.difficulty = difficulty;
    this.scoreBoost = scoreBoost;
    this.timeFreeze = timeFreeze;
    this.hiddenElements = hiddenCardOptions(difficulty, random);
    this.config = config;
    this.#random = random;
    // `observableRef` tracks only the replacement of the array, not changes inside it, so
    // hiddenElements must be assigned as a whole.
    makeStore(this, { config: false, hiddenElements: observableRef });
  }

  get scores(): number {
    const { difficultyMultiplier } = this.config;
    return this.answers
      .filter((answer) => answer.correct)
      .reduce((sum, answer) => sum + answer.scoreBoost * difficultyMultiplier[answer.difficulty], 0);
  }

  get hasLives(): boolean {
    return this.lives.count > 0;
  }

  get timeout(): number {
    return this.config.timeoutByDifficulty[this.difficulty];
  }

  /**
   * The answer must be stored before updateDifficulty: its points count towards the threshold, but
   * at the old level's rate. At 180 points, a right easy answer adds 20 and the next card is
   * medium.
   */
  addAnswer(correct: boolean): void {
    this.answers.push({ correct, difficulty: this.difficulty, scoreBoost: this.scoreBoost });
    if (!correct) this.decreaseLives();
    this.updateDifficulty();
  }

  addLives(count: number): void {
    this.lives.count += count;
  }

  decreaseLives(): void {
    // Stops at 0, so lives bought afterwards count in full.
    this.lives.count = Math.max(0, this.lives.count - 1);
  }

  setScoreBoost(scoreBoost: number): void {
    this.scoreBoost = scoreBoost;
  }

  setTimeFreeze(timeFreeze: boolean): void {
    this.timeFreeze = timeFreeze;
  }

  applyProduct(product: QuizProduct): void {
    if (product.type === 'live') this.addLives(product.lives.count);
    // A score product without a ratio leaves the current boost as it is.
    if (product.type === 'score') this.setScoreBoost(product.score.ratio ?? this.scoreBoost);
    if (product.type === 'time') this.setTimeFreeze(product.time.count > 0);
  }

  /**
   * Rises by at most one level a call, even if the score is past several thresholds; the next
   * answer, right or wrong, then brings the next step. Expert has no threshold and is never left.
   */
  updateDifficulty(): void {
    const threshold = this.config.difficultyThresholds[this.difficulty];
    const next = this.getNextDifficulty();
    if (threshold === undefined || this.scores < threshold || !next) return;
    this.difficulty = next;
    this.hiddenElements = hiddenCardOptions(next, this.#random);
  }

  getNextDifficulty(): Difficulty | undefined {
    // After the last level the index is out of range, which gives undefined.
    return difficulties[difficulties.indexOf(this.difficulty) + 1];
  }
}
