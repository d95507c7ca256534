import { loadAsync } from 'expo-font';

/** Font files by the name that styles give as `fontFamily`. */
export type FontFiles = Record<string, number>;

/** Resolves when texts can be drawn. A browser fetches each of the `later` fonts when a text first needs it. */
export const loadFonts = (first: FontFiles, later: FontFiles): Promise<void> =>
  loadAsync({ ...first, ...later });
