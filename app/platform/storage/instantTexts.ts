import { createMMKV } from 'react-native-mmkv';

/** Texts that are read and written at once. The app uses them through `quickStorage`. */
export interface InstantTexts {
  get(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
}

const store = createMMKV();

export const instantTexts: InstantTexts = {
  get: (key) => store.getString(key),
  set: (key, text) => store.set(key, text),
  remove: (key) => void store.remove(key),
};
