import { File, Paths } from 'expo-file-system';

import type { AsyncStorage } from './asyncStorage';

const fileOf = (key: string) => new File(Paths.cache, `${key}.json`);

/** Texts of any size that the app can load again. The system may delete them when the disk is full. */
export const cacheStorage: AsyncStorage = {
  async getItem(key) {
    const file = fileOf(key);
    return file.exists ? file.text() : null;
  },
  setItem: async (key, text) => fileOf(key).write(text),
  async removeItem(key) {
    const file = fileOf(key);
    if (file.exists) file.delete();
  },
};
