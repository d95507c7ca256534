import type { RootStore } from '../RootStore';

/** The one application state. Set at start-up: don't read it while a module loads. */
export let rootStore: RootStore;

export function setRootStore(store: RootStore): void {
  rootStore = store;
}
