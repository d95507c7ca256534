import type { AsyncStorage } from './asyncStorage';
import { pageIndexedDb } from './pageIndexedDb';
import { pageLocalStorage } from './pageLocalStorage';

// Only localStorage is sure to finish a write while the page closes, but it holds just 5 MB in all.
const MAX_SHORT_TEXT_LENGTH = 500_000;
const shortTexts = pageLocalStorage('async');
const longTexts = pageIndexedDb<string>('texts');
/** The keys of the long texts. Without a long text, nothing has to wait for IndexedDB. */
const longKeys = pageLocalStorage('long');

async function removeLongText(key: string): Promise<void> {
  if (!longKeys.get(key)) return;
  await longTexts.remove(key);
  longKeys.remove(key);
}

export const asyncStorage: AsyncStorage = {
  getItem: async (key) => shortTexts.get(key) ?? (longKeys.get(key) && (await longTexts.get(key))) ?? null,

  async setItem(key, text) {
    if (text.length <= MAX_SHORT_TEXT_LENGTH) {
      shortTexts.set(key, text);
      await removeLongText(key);
    } else {
      shortTexts.remove(key);
      longKeys.set(key, 'yes');
      await longTexts.set(key, text);
    }
  },

  async removeItem(key) {
    shortTexts.remove(key);
    await removeLongText(key);
  },
};
