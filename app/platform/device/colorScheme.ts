import { Appearance } from 'react-native';

import type { Unsubscribe } from '../Listeners';

export type ColorScheme = 'light' | 'dark';

export interface ColorSchemeService {
  /** Undefined if the device has no preference. */
  current(): ColorScheme | undefined;
  onChange(listener: (scheme: ColorScheme | undefined) => void): Unsubscribe;
  /**
   * Sets the scheme of the system's own alerts, menus and web pages. `undefined` restores the device's
   * scheme, which `onChange` then reports. Browsers can't do this.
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
