import { createMMKV } from 'react-native-mmkv';

/** Every call may reject. The functions in `core/storage` never do. */
export interface AsyncStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

const store = createMMKV({ id: 'async' });

/**
 * Large texts belong in `cacheStorage`, because this store's file grows to several times its longest text.
 */
export const asyncStorage: AsyncStorage = {
  getItem: async (key) => store.getString(key) ?? null,
  setItem: async (key, text) => store.set(key, text),
  removeItem: async (key) => void store.remove(key),
};
