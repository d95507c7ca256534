/** What the frame of the app asks of an editor document. */
export interface ContentCreatorStore {
  /** Puts every layer back into the frame stored for it. */
  adjustFrames(): void;
}

/** Holds the open editor document. Undo and redo come with the editor. */
export class HistoryStore {
  readonly store: ContentCreatorStore;

  constructor(store: ContentCreatorStore) {
    this.store = store;
  }
}
