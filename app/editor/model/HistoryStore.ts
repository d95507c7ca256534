import { observableRef } from 'mobx';

import type { PlayerList } from '../../api/generated/playerFragments';
import { makeStore } from '../../core/stores/makeStore';
import { preloadPicture } from '../../platform/pictures/preloadPicture';
// Only the type: the root store holds a history, and the editor's model is not in the first download.
import type { ContentCreatorStore } from './ContentCreatorStore';

/** The applied steps. Each is one flat picture: undo and redo never bring layers back. */
export class HistoryStore {
  /** The document that is shown. Every step replaces it. */
  store: ContentCreatorStore;
  /** 0 is the start, 1 the first screenshot. */
  current = 0;
  private screenshots: readonly string[] = [];
  /** The last document that stood on the start. Its background may have been filtered since. */
  #start: ContentCreatorStore;
  /** What the applied steps have used, with repeats. A post made from the editor carries both. */
  #assets: string[] = [];
  #players: PlayerList[] = [];

  constructor(store: ContentCreatorStore) {
    this.store = this.#start = store;
    makeStore<HistoryStore, 'screenshots'>(this, { store: observableRef, screenshots: observableRef });
  }

  get canBack(): boolean {
    return this.current > 0;
  }

  get canForward(): boolean {
    return this.current < this.screenshots.length;
  }

  /** Turns the layers into the next step's background. After a failure everything is as it was. */
  async apply(): Promise<void> {
    const applied = this.store;
    const screenshot = await applied.flatten();
    // Else the panel would be empty for a moment.
    await preloadPicture(screenshot);
    if (this.store === applied) this.addItem(screenshot);
  }

  /** Drops the layers that aren't applied. */
  cancel(): void {
    this.show(this.current);
  }

  async back(): Promise<void> {
    if (this.canBack) await this.#goTo(this.current - 1);
  }

  async forward(): Promise<void> {
    if (this.canForward) await this.#goTo(this.current + 1);
  }

  trackCurrentAssets(): void {
    this.#assets.push(...this.store.assetsId());
    this.#players.push(...this.store.players());
  }

  getAssets(): string[] {
    return this.#assets;
  }

  getPlayers(): PlayerList[] {
    return this.#players.map((player) => ({ ...player }));
  }

  async #goTo(step: number): Promise<void> {
    const shown = this.store;
    const { source } = this.#start.background;
    const picture = this.screenshots[step - 1] ?? (source && 'uri' in source && source.uri);
    if (picture) await preloadPicture(picture);
    if (this.store === shown && shown.canPost) this.show(step);
  }

  private addItem(screenshot: string): void {
    this.trackCurrentAssets();
    this.screenshots = [...this.screenshots.slice(0, this.current), screenshot];
    this.show(this.screenshots.length);
  }

  private show(step: number): void {
    const screenshot = this.screenshots[step - 1];
    this.current = step;
    if (screenshot) this.store = this.store.continuedOn({ screenshot });
    else this.store = this.#start = this.store.continuedOn(this.#start.content);
  }
}
