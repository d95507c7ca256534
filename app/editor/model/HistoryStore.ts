import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { PostPictures } from '../../feed/create/createPostRoutes';
import type { WrittenPost } from '../../feed/create/PostDraft';
import { files } from '../../platform/files/files';
import { preloadPicture } from '../../platform/pictures/preloadPicture';
// Only the type: the root store holds a history, and the editor's model is not in the first download.
import type { ContentCreatorStore } from './ContentCreatorStore';

type Ground = Parameters<ContentCreatorStore['continuedOn']>[0];

/** What is there of the post by now. */
export interface PostInWork {
  /** What the applied steps have used, with repeats. */
  assets: string[];
  /** The players of the applied steps are tagged in it. */
  written: Partial<WrittenPost>;
  /** The picture that it was last given, and the panel that this shows. */
  picture?: PostPictures & { panel: string };
}

/** The applied steps. Each is one flat picture: undo and redo never bring layers back. */
export class HistoryStore {
  /** The document that is shown. Every step replaces it. */
  store: ContentCreatorStore;
  /** 0 is the start, 1 the first screenshot. */
  current = 0;
  private steps: readonly Ground[];
  readonly post: PostInWork;

  constructor(store: ContentCreatorStore, post: PostInWork = { assets: [], written: {} }) {
    this.store = store;
    this.post = post;
    this.steps = [store.content];
    makeStore<HistoryStore, 'steps'>(this, { store: observableRef, steps: observableRef, post: false });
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
    this.trackUse();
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

  /** The same files as long as the panel shows the same: by them the server's answer to a post that is sent again is found. */
  async pictureForPost(): Promise<PostPictures> {
    const { paneSize, background } = this.store;
    const panel = JSON.stringify([paneSize, background.background, background.removeLogo]);
    const last = this.post.picture;
    if (last?.panel === panel && (await isStored(last))) return last;

    const picture = { panel, ...postPictures(await this.store.shareScreen('png', true)) };
    this.trackUse();
    this.post.picture = picture;
    return picture;
  }

  private trackUse(): void {
    const { assets, written } = this.post;
    assets.push(...this.store.assetsId());
    written.selectedPlayers = [...(written.selectedPlayers ?? []), ...this.store.players()];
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

type Captured = Awaited<ReturnType<ContentCreatorStore['shareScreen']>>;

function postPictures({ uri, width, height, thumbUri }: Captured): PostPictures {
  const mime = 'image/png';
  const thumbSize = { width: Math.trunc(width / 3), height: Math.trunc(height / 3) };
  return { image: { path: uri, width, height, mime }, thumbImage: { path: thumbUri, ...thumbSize, mime } };
}

/** The system may have emptied the app's cache. */
async function isStored({ image, thumbImage }: PostPictures): Promise<boolean> {
  return (await files.exists(image.path)) && (await files.exists(thumbImage.path));
}

function pictureOf(ground: Ground): string | undefined {
  if ('screenshot' in ground) return ground.screenshot;
  const source = 'source' in ground.background && ground.background.source;
  return source && 'uri' in source ? source.uri : undefined;
}
