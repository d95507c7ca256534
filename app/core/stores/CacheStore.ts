import { makeStore } from './makeStore';

const feedPeriod = 60_000;

/** Counters that tell screens to fetch again. A watcher reacts to the change, never to the value. */
export class CacheStore {
  feed = 0;
  profiles = 0;
  squads = 0;
  mySquads = 0;
  profile = 0;

  #feedTimer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    makeStore(this);
    this.#restartFeedTimer();
  }

  refreshFeed(): void {
    this.#restartFeedTimer();
    this.feed += 1;
  }

  refreshProfiles(): void {
    this.profiles += 1;
  }

  refreshSquads(): void {
    this.squads += 1;
  }

  refreshMySquads(): void {
    this.mySquads += 1;
  }

  refreshProfile(): void {
    this.profile += 1;
  }

  #restartFeedTimer(): void {
    clearTimeout(this.#feedTimer);
    this.#feedTimer = setTimeout(() => this.refreshFeed(), feedPeriod);
  }
}
