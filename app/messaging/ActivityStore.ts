import { action, makeObservable, observable } from 'mobx';

import { appState } from '../platform/device/appState';

export class ActivityStore {
  /** Rises whenever the number of unread entries should be asked for again. */
  countNeedsUpdate = 0;

  constructor() {
    makeObservable(this, { countNeedsUpdate: observable });
    appState.onChange(
      action((state) => {
        if (state === 'active') this.countNeedsUpdate += 1;
      }),
    );
  }
}
