import { observableRef } from 'mobx';

import type { PlayerList } from '../../api/generated/playerFragments';
import { makeStore } from '../../core/stores/makeStore';
import { preloadPicture } from '../../platform/pictures/preloadPicture';
// Only the type: the root store holds a history, and the editor's model is not in the first download.
import type { ContentCreatorStore } from './ContentCreatorStore';

type Ground = Parameters<ContentCreatorStore['continuedOn']>[0];

/** The applied steps. Each is one flat picture: undo and redo never bring layers back. */
export class HistoryStore {
  /** The document that is shown. Every step replaces it. */
  store: ContentCreatorStore;
  /** 0 is the start, 1 the first screenshot. */
  current = 0;
  private steps: readonly Ground[];
  /** What the applied steps have used, with repeats. A post made from the editor carries both. */
  #assets: string[] = [];
  #players: PlayerList[] = [];

  constructor(store: ContentCreatorStore) {
    this.store = store;
    this.steps = [store.content];
    makeStore<HistoryStore, 'steps'>(this, { store: observableRef, steps: observableRef });
  }

  get canBack(): boolean {
    return this.current > 0;
  }

  get canForward(): boolean {
    return this.current < this.steps.length - 1;
  }

  /** Turns the layers into the next step's background. After a failure everything is as it was. */
  async apply(): Promise<void> {
    const applied = this.store;
    const screenshot = await applied.flatten();
    // Else the panel would be empty for a moment.
    await preloadPicture(screenshot);
    if (this.store !== applied) return;
    this.trackCurrentAssets();
    this.show(this.current + 1, screenshot);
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
    const picture = pictureOf(this.steps[step]!);
    if (picture) await preloadPicture(picture);
    if (this.store === shown && shown.canPost) this.show(step);
  }

  /** With a screenshot the step is a new one, and drops those ahead. */
  private show(step: number, screenshot?: string): void {
    // The background of the step that is left may have been filtered since.
    const { background, flattened } = this.store.content;
    const steps = this.steps.map((ground, at) => (at === this.current ? { background, flattened } : ground));
    this.steps = screenshot ? [...steps.slice(0, step), { screenshot }] : steps;
    this.current = step;
    this.store = this.store.continuedOn(this.steps[step]!);
  }
}

function pictureOf(ground: Ground): string | undefined {
  if ('screenshot' in ground) return ground.screenshot;
  const source = 'source' in ground.background && ground.background.source;
  return source && 'uri' in source ? source.uri : undefined;
}
