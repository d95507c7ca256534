import { createMMKV } from 'react-native-mmkv';

import { withMemoryFallback } from './fullDisk';

/** Texts that are read and written synchronously. The app uses them through `syncStorage`. */
export interface SyncTexts {
  get(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  keys(): string[];
  /** Calls `listener` when another tab of the browser writes to the same storage. */
  onChangeElsewhere(listener: (key: string) => void): void;
}

const store = createMMKV();

export const syncTexts: SyncTexts = {
  ...withMemoryFallback({
    get: (key) => store.getString(key),
    set: (key, text) => store.set(key, text),
    remove: (key) => void store.remove(key),
    keys: () => store.getAllKeys(),
  }),
  onChangeElsewhere() {},
};
