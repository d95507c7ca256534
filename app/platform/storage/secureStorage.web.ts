import { pageLocalStorage, watchOtherTabs } from './pageLocalStorage';
import type { SecureStorage } from './secureStorage';

// A browser has no keychain. localStorage is protected only from other origins.
const SECTION = 'secure';
const texts = pageLocalStorage(SECTION);

export const secureStorage: SecureStorage = {
  getItem: async (key) => texts.get(key) ?? null,
  setItem: async (key, text) => texts.set(key, text),
  removeItem: async (key) => texts.remove(key),
  onChangeElsewhere(key, listener) {
    watchOtherTabs(SECTION, (changed) => changed === key && listener());
    // A page in the browser's back/forward cache misses those events.
    globalThis.addEventListener?.('pageshow', ({ persisted }) => persisted && listener());
  },
};
