import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts of any size. Every call may reject; `core/storage` has the forms that never do. */
export interface LastingStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

export const lastingStorage: LastingStorage = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, text) => AsyncStorage.setItem(key, text),
  removeItem: (key) => AsyncStorage.removeItem(key),
};
