import { setTimeout } from 'node:timers/promises';

import type { Database } from './Database.ts';

/** In milliseconds, like all times here. Requests that arrive during a step wait until it ends. */
const STEP = 8;
const PAUSE_BETWEEN_STEPS = 8;
/**
 * Then a longer pause lets `checkpointInBackground` empty the database's log, which would grow without end.
 */
const STEPS_IN_A_ROW = 30;
const PAUSE_FOR_CHECKPOINT = 700;
const PAUSE_BETWEEN_LOOKS = 250;
const PAUSE_AFTER_FAILURE = 60_000;

/** A background job: work that would block all requests if it ran in one go. */
export interface Job {
  /** Must not write. */
  isDue(): boolean;
  /**
   * Yields about once a millisecond. The server may end at any `yield`, and starts the job again after a
   * restart.
   */
  work(): Generator<unknown>;
}

/** Runs background jobs in small steps. Each step is a transaction. */
export class JobRunner {
  readonly #db: Database;
  readonly #log: (line: string) => void;
  #isClosed = false;
  #isPaused = false;
  #work?: Generator<unknown>;

  constructor(db: Database, log: (line: string) => void) {
    this.#db = db;
    this.#log = log;
  }

  /** Runs until `close` is called. */
  async run(jobs: Job[]): Promise<void> {
    while (!this.#isClosed) {
      const pause = await this.#doWhatIsDue(jobs).then(
        () => PAUSE_BETWEEN_LOOKS,
        (error) => {
          this.#log(`A background job failed, and is retried in a minute: ${error.stack}`);
          return PAUSE_AFTER_FAILURE;
        },
      );
      await setTimeout(pause, undefined, { ref: false });
    }
  }

  close(): void {
    this.#isClosed = true;
  }

  /**
   * For tests that replace the data: no job writes during `work`, and an interrupted job starts again
   * afterwards.
   */
  async pauseDuring(work: () => Promise<unknown>): Promise<void> {
    this.#isPaused = true;
    this.#work?.return(undefined);
    await work().finally(() => (this.#isPaused = false));
  }

  async #doWhatIsDue(jobs: Job[]): Promise<void> {
    for (const job of jobs) {
      if (this.#isClosed || !job.isDue()) continue;
      this.#work = job.work();
      for (let steps = 1; !this.#isClosed && !this.#step(this.#work); steps++)
        await setTimeout(steps % STEPS_IN_A_ROW === 0 ? PAUSE_FOR_CHECKPOINT : PAUSE_BETWEEN_STEPS);
    }
  }

  /** Returns whether the work is done. */
  #step(work: Generator<unknown>): boolean {
    if (this.#isPaused) return false;
    const end = performance.now() + STEP;
    return this.#db.transaction(() => {
      while (!work.next().done) if (performance.now() >= end) return false;
      return true;
    });
  }
}
