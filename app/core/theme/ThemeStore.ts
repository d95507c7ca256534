import { asyncStorage } from '../../platform/storage/asyncStorage';
import type { ThemeChoice } from './themes';

const KEY = 'theme';
const choices: ThemeChoice[] = ['light', 'dark', 'system'];

/** The user's choice of theme. Unlike `load` and `save`, both functions reject when the storage fails. */
export const ThemeStore = {
  async getTheme(): Promise<ThemeChoice | undefined> {
    const stored = await asyncStorage.getItem(KEY);
    return choices.find((choice) => choice === stored);
  },

  setTheme(choice: ThemeChoice): Promise<void> {
    return asyncStorage.setItem(KEY, choice);
  },
};
