import { makeStore } from './makeStore';

/** Counters that make screens refetch. Only their changes matter, not their values. */
export class CacheStore {
  profiles = 0;
  profile = 0;
  /** Rises when the user adds or removes a like or a comment. */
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
