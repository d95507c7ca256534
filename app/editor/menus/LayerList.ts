import { reaction } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { ContentCreatorStore } from '../model/ContentCreatorStore';

/** Whether the list of layers lies over the panel. */
export class LayerList {
  shown = false;

  constructor(document: () => ContentCreatorStore | undefined) {
    makeStore(this, {}, { autoBind: true });
    // The list closes with the last layer, and stays closed when another is added.
    reaction(
      () => document()?.canPost,
      (isEmpty) => {
        if (isEmpty) this.shown = false;
      },
    );
  }

  toggle(): void {
    this.shown = !this.shown;
  }
}
