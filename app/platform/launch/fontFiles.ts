import { loadAsync } from 'expo-font';

/** Font files by their name in `fontFamily`. */
export type FontFiles = Record<string, number>;

/** Resolves when texts can be rendered. A browser loads each `later` font when a text first needs it. */
export const loadFonts = (first: FontFiles, later: FontFiles): Promise<void> =>
  loadAsync({ ...first, ...later });
