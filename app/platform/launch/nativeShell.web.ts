import { registerRootComponent } from 'expo';

import { locale } from '../../i18n/locale';
import type * as Phones from './nativeShell';

export const nativeShell: typeof Phones.nativeShell = {
  register(_name, Root) {
    // Without this, screen readers read every language as English, and browsers offer a translation.
    document.documentElement.lang = locale;
    registerRootComponent(Root);
  },
  hideSplash: () => document.getElementById('splash')?.remove(),
};
