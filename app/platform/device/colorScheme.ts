import { Appearance } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export type ColorScheme = 'light' | 'dark';

export interface ColorSchemeService {
  /** Nothing when the device doesn't say. */
  current(): ColorScheme | undefined;
  onChange(listener: (scheme: ColorScheme | undefined) => void): Unsubscribe;
}

const toScheme = (name: string | null | undefined) =>
  name === 'light' || name === 'dark' ? name : undefined;

export const colorScheme: ColorSchemeService = {
  current: () => toScheme(Appearance.getColorScheme()),
  onChange(listener) {
    const subscription = Appearance.addChangeListener((change) => listener(toScheme(change.colorScheme)));
    return () => subscription.remove();
  },
};
