import type { LastingStorage } from './lastingStorage';
import { pageTexts } from './pageTexts';

// A browser has no keychain; what a page stores is closed to other origins only.
const texts = pageTexts('secret');

export const secretStorage: LastingStorage = {
  getItem: async (key) => texts.get(key) ?? null,
  setItem: async (key, text) => texts.set(key, text),
  removeItem: async (key) => texts.remove(key),
};
