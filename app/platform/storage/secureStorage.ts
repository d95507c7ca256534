import * as SecureStore from 'expo-secure-store';

import type { AsyncStorage } from './asyncStorage';

export interface SecureStorage extends AsyncStorage {
  /** In a browser the app may be open in several tabs, which share one storage. */
  onChangeElsewhere(key: string, listener: () => void): void;
}

// A push can start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Short secrets, in the system's keychain. Keys may hold letters, digits, ".", "-" and "_". */
export const secureStorage: SecureStorage = {
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
  onChangeElsewhere() {},
};
