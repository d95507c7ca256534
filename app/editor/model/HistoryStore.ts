import type { PlayerList } from '../../api/generated/playerFragments';

/** What the rest of the app asks of an editor document. */
export interface ContentCreatorStore {
  /** The template it was loaded from. */
  readonly templateId?: string;
  /** Puts every layer back into the frame stored for it. */
  adjustFrames(): void;
}

/** Holds the open editor document. Undo and redo come with the editor. */
export class HistoryStore {
  readonly store: ContentCreatorStore;
  /** What the applied steps have used, with repeats. A post made from the editor carries both. */
  assets: string[] = [];
  players: PlayerList[] = [];

  constructor(store: ContentCreatorStore) {
    this.store = store;
  }

  getAssets(): string[] {
    return this.assets;
  }

  getPlayers(): PlayerList[] {
    return this.players.map((player) => ({ ...player }));
  }
}
