import { observableRef, runInAction } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import { pictureName, type PictureSource } from '../../platform/pictures/pictureName';
import { showPictureFailure } from '../showPictureFailure';
import { type FilterConfiguration, NoneFilter, type PictureFilter } from './catalogue/PictureFilter';
import { writeFiltered } from './FilteredPicture';

/** Everything the preview shows. Each change creates a new object, which is the key of its file. */
interface Look {
  source: PictureSource;
  filter: PictureFilter;
  configuration: FilterConfiguration;
}

/** The state of the open filter screen. The preview is drawn live; a file is written only when needed. */
export class FilterSession {
  look: Look;
  /** A file is being written. */
  busy = false;
  /** The user has changed something, even if only by a reset. */
  private touched = false;
  readonly #first: Look;
  readonly #files = new WeakMap<Look, string>();

  constructor(source: PictureSource, filter: PictureFilter) {
    this.look = this.#first = { source, filter, configuration: {} };
    makeStore(this, { look: observableRef });
  }

  get hasLayers(): boolean {
    return this.look.source !== this.#first.source;
  }

  /** There is something to apply as a layer, or to save. */
  get pending(): boolean {
    return this.hasLayers || (this.touched && this.look.filter !== NoneFilter);
  }

  select(filter: PictureFilter): void {
    this.show({ source: this.look.source, filter, configuration: {} });
  }

  configure(configuration: FilterConfiguration): void {
    this.show({ ...this.look, configuration });
  }

  reset(): void {
    this.show(this.#first);
  }

  async applyLayer(): Promise<void> {
    const uri = await this.result();
    if (uri) this.show({ ...this.#first, source: uri });
  }

  /**
   * Returns a file of what the preview shows. Returns undefined before the first choice, after a failure, and
   * while another file is being written.
   */
  async result(): Promise<string | undefined> {
    if (this.busy || (this.look === this.#first && this.look.filter === NoneFilter)) return undefined;
    this.busy = true;
    try {
      // The user may choose something else while a file is written.
      while (!this.#files.has(this.look)) await this.#write(this.look);
      return this.#files.get(this.look);
    } catch (failure) {
      showPictureFailure('Unable to filter image', failure);
      return undefined;
    } finally {
      runInAction(() => (this.busy = false));
    }
  }

  async #write(look: Look): Promise<void> {
    const { source, filter, configuration } = look;
    const name = pictureName(source);
    if (filter === NoneFilter && typeof name === 'string') return void this.#files.set(look, name);
    this.#files.set(look, await writeFiltered(source, filter.steps(configuration)));
  }

  private show(look: Look): void {
    this.look = look;
    this.touched = true;
  }
}
