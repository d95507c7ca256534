import * as SecureStore from 'expo-secure-store';
import type { LastingStorage } from './lastingStorage';

// A push can start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Short secrets, in the system's keychain. Keys may hold letters, digits, ".", "-" and "_". */
export const secretStorage: LastingStorage = {
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
};
