import { reaction } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { ContentCreatorStore } from '../model/ContentCreatorStore';

/** Whether the list of layers lies over the panel. */
export class LayerList {
  shown = false;

  constructor(document: () => ContentCreatorStore | undefined) {
    makeStore(this, {}, { autoBind: true });
    // It goes with the last layer, and the next one doesn't bring it back.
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
