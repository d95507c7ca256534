import { createMMKV } from 'react-native-mmkv';

import { outlastingFullDisk } from './fullDisk';

/** Texts that are read and written at once. The app uses them through `quickStorage`. */
export interface InstantTexts {
  get(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  keys(): string[];
  /** Another tab of the browser writes to the same place. */
  onChangeElsewhere(listener: (key: string) => void): void;
}

const store = createMMKV();

export const instantTexts: InstantTexts = {
  ...outlastingFullDisk({
    get: (key) => store.getString(key),
    set: (key, text) => store.set(key, text),
    remove: (key) => void store.remove(key),
    keys: () => store.getAllKeys(),
  }),
  onChangeElsewhere() {},
};
