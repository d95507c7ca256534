import { observableRef, runInAction } from 'mobx';

import { logError } from '../../core/errors/logError';
import { makeStore } from '../../core/stores/makeStore';
import { type Random, shuffleArray } from './draws';

const CARDS_OF_A_BLOCK = 10;
/** A block's cards are chosen at random from this many players. */
export const PAGE_SIZE = CARDS_OF_A_BLOCK * 10;

type FetchPage<Card> = (page: number) => Promise<readonly Card[]>;

/** The cards of a game: ten of the hundred most popular players, ten of the next hundred, and so on. */
export class QuizDeck<Card> {
  /** The current card and the rest of its block. Empty while a block is loading, and after a failure. */
  cards: readonly Card[] = [];
  failed = false;
  /** The number of cards played so far. It distinguishes two rounds with the same card. */
  played = 0;

  readonly #fetchPage: FetchPage<Card>;
  readonly #random: Random;
  #page = 0;
  #loading = false;

  constructor(fetchPage: FetchPage<Card>, random: Random = Math.random) {
    this.#fetchPage = fetchPage;
    this.#random = random;
    makeStore(this, { cards: observableRef }, { autoBind: true });
  }

  /** Loads a block, unless there is one. Never rejects. */
  async load(): Promise<void> {
    if (this.#loading || this.cards.length > 0) return;
    this.#loading = true;
    const players = await this.#fetchPlayers().catch((failure: unknown) => {
      logError('Unable to load quiz cards', failure);
      return [];
    });
    this.#loading = false;
    runInAction(() => {
      this.cards = shuffleArray(players, this.#random).slice(0, CARDS_OF_A_BLOCK);
      this.failed = players.length === 0;
    });
  }

  next(): void {
    if (this.cards.length === 0) return;
    this.cards = this.cards.slice(1);
    this.played += 1;
    // Prefetch: only fills the cache, so that the next block is there at once. If it fails, `load` retries.
    if (this.cards.length === 1) this.#fetchPage(this.#page + 1).catch(() => {});
    if (this.cards.length > 0) return;
    this.#page += 1;
    void this.load();
  }

  async #fetchPlayers(): Promise<readonly Card[]> {
    const players = await this.#fetchPage(this.#page);
    if (players.length > 0 || this.#page === 0) return players;
    this.#page = 0;
    return this.#fetchPage(0);
  }
}
