import { makeStore } from '../../core/stores/makeStore';
import type { CardQuizStore } from './CardQuizStore';

export type QuizResult = 'success' | 'failed' | 'timeout';

export interface RoundServices {
  now(): number;
  showResult(result: QuizResult): void;
  /** Called when the time is nearly over. */
  warn(): void;
}

const TICK_MS = 100;
const WARNING_MS = 5000;
/** An answer just after the circle has reached 0 still counts. */
const GRACE_MS = 500;

/** One card of the game. Its countdown has a fixed end time, so it goes on while the app is closed. */
export class QuizRound {
  state: 'active' | QuizResult = 'active';
  /** In milliseconds. */
  remaining: number;
  /** In seconds, for the level at which the card was shown. */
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

  /** Starts the countdown. Returns a function that stops it. */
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

  /** Ignores an empty name, which the field reports when it is cleared or focused. */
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
