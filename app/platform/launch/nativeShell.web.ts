import { registerRootComponent } from 'expo';

import { locale } from '../../i18n/locale';
import type * as Phones from './nativeShell';

export const nativeShell: typeof Phones.nativeShell = {
  register(_name, Root) {
    // Else a screen reader pronounces every language as English, and the browser offers to translate it.
    document.documentElement.lang = locale;
    registerRootComponent(Root);
  },
  hideSplash: () => document.getElementById('splash')?.remove(),
};
