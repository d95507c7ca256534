import { makeStore } from '../../core/stores/makeStore';
import type { CardQuizStore } from './CardQuizStore';

export type QuizResult = 'success' | 'failed' | 'timeout';

export interface RoundServices {
  now(): number;
  showResult(result: QuizResult): void;
  /** The time is nearly over. */
  warn(): void;
}

const TICK_MS = 100;
const WARNING_MS = 5000;
/** A pick just after the circle has reached 0 still counts. */
const GRACE_MS = 500;

/** One card, from being shown to its result. It counts towards an end time, so leaving the app stops nothing. */
export class QuizRound {
  state: 'active' | QuizResult = 'active';
  /** In milliseconds. */
  remaining: number;
  /** In seconds: that of the level at which the card came. */
  readonly timeout: number;

  readonly #game: CardQuizStore;
  readonly #fullname: string;
  readonly #services: RoundServices;
  readonly #shownAt: number;
  #warned: boolean;
  #ticker: ReturnType<typeof setInterval> | undefined;

  constructor(game: CardQuizStore, fullname: string, services: RoundServices) {
    this.timeout = game.timeout;
    this.remaining = game.timeout * 1000;
    this.#game = game;
    this.#fullname = fullname;
    this.#services = services;
    this.#shownAt = services.now();
    this.#warned = this.remaining <= WARNING_MS;
    makeStore(this, {}, { autoBind: true });
  }

  /** Runs the countdown. Answers the function that stops it. */
  start(): () => void {
    this.#ticker = setInterval(this.tick, TICK_MS);
    return () => clearInterval(this.#ticker);
  }

  tick(): void {
    if (this.state !== 'active') return;
    const left = this.#shownAt + this.timeout * 1000 - this.#services.now();
    if (!this.#game.timeFreeze) {
      this.remaining = Math.max(0, left);
      if (left <= -GRACE_MS) return this.#endWithMessage('timeout');
    }
    if (this.#warned || left > WARNING_MS) return;
    this.#warned = true;
    this.#services.warn();
  }

  /** An empty name is no answer: the field sends one when it is cleared or focused. */
  pick(fullname: string): void {
    this.tick();
    if (this.state !== 'active' || fullname === '') return;
    this.#endWithMessage(fullname.toLowerCase() === this.#fullname.toLowerCase() ? 'success' : 'failed');
  }

  skip(): void {
    if (this.state === 'active') this.#end('failed');
  }

  #endWithMessage(result: QuizResult): void {
    this.#end(result);
    this.#services.showResult(result);
  }

  #end(result: QuizResult): void {
    clearInterval(this.#ticker);
    this.state = result;
    this.#game.addAnswer(result === 'success');
  }
}
