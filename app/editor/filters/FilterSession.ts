import { observableRef, runInAction } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import { pictureName, type PictureSource } from '../../platform/pictures/pictureName';
import { showPictureFailure } from '../showPictureFailure';
import { type FilterConfiguration, NoneFilter, type PictureFilter } from './catalogue/PictureFilter';
import { writeFiltered } from './FilteredPicture';

/** All that the preview shows. Each change makes a new one, by which a late file is known. */
interface Look {
  source: PictureSource;
  filter: PictureFilter;
  configuration: FilterConfiguration;
}

/** One visit to the filter screen. The preview is drawn live; a file is written only when something needs it. */
export class FilterSession {
  look: Look;
  /** A file is being written. */
  busy = false;
  /** The user has done something, if only a reset. */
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

  /** There is something to bake in, or to save. */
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

  /** The file of what the preview shows. None before the first choice, after a failure and for a second tap. */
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
