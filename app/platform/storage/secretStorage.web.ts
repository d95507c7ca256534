import { pageTexts, watchOtherTabs } from './pageTexts';
import type { SecretStorage } from './secretStorage';

// A browser has no keychain; what a page stores is closed to other origins only.
const SECTION = 'secret';
const texts = pageTexts(SECTION);

export const secretStorage: SecretStorage = {
  getItem: async (key) => texts.get(key) ?? null,
  setItem: async (key, text) => texts.set(key, text),
  removeItem: async (key) => texts.remove(key),
  onChangeElsewhere: (key, listener) => watchOtherTabs(SECTION, (changed) => changed === key && listener()),
};
