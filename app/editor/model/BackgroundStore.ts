import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import { type Background, isPicture } from './backgrounds';
import type { ImageSource } from './imageSources';

export class BackgroundStore {
  background: Background;
  /** Not saved: a reopened document shows the logo again. */
  removeLogo = false;

  constructor(background: Background) {
    this.background = background;
    makeStore(this, { background: observableRef });
  }

  /** Undefined if the background isn't a picture. */
  get source(): ImageSource | undefined {
    return isPicture(this.background) ? this.background.source : undefined;
  }

  setBackground(background: Background): void {
    this.background = background;
  }

  setRemoveLogo(removeLogo: boolean): void {
    this.removeLogo = removeLogo;
  }
}
