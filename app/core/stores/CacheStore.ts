import { makeStore } from './makeStore';

/** Counters that tell screens to fetch again. A watcher reacts to the change, never to the value. */
export class CacheStore {
  profiles = 0;
  profile = 0;
  /** Likes and comments that the user has given or taken back. */
  reactions = 0;

  constructor() {
    makeStore(this);
  }

  refreshProfiles(): void {
    this.profiles += 1;
  }

  refreshProfile(): void {
    this.profile += 1;
  }

  refreshReactions(): void {
    this.reactions += 1;
  }
}
