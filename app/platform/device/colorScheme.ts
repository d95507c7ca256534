import { Appearance } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export type ColorScheme = 'light' | 'dark';

export interface ColorSchemeService {
  /** Nothing when the device doesn't say. */
  current(): ColorScheme | undefined;
  onChange(listener: (scheme: ColorScheme | undefined) => void): Unsubscribe;
  /**
   * Has the system draw its own alerts, menus and web pages in it; without one, in the device's, which then comes back as
   * a change. A browser can't.
   */
  impose?(scheme: ColorScheme | undefined): void;
}

const toScheme = (name: string | null | undefined) =>
  name === 'light' || name === 'dark' ? name : undefined;

export const colorScheme: ColorSchemeService = {
  current: () => toScheme(Appearance.getColorScheme()),
  onChange(listener) {
    const subscription = Appearance.addChangeListener((change) => listener(toScheme(change.colorScheme)));
    return () => subscription.remove();
  },
  impose: Appearance.setColorScheme && ((scheme) => Appearance.setColorScheme(scheme ?? 'auto')),
};
