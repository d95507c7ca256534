import { pageLocalStorage, watchOtherTabs } from './pageLocalStorage';
import type { SyncTexts } from './syncTexts';

const SECTION = 'sync';

export const syncTexts: SyncTexts = {
  ...pageLocalStorage(SECTION),
  onChangeElsewhere: (listener) => watchOtherTabs(SECTION, listener),
};
