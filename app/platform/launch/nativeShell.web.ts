import { registerRootComponent } from 'expo';

import { locale } from '../../i18n/locale';
import type { NativeShell } from './nativeShell';

export const nativeShell: NativeShell = {
  register(_name, Root) {
    // Else a screen reader pronounces every language as English, and the browser offers to translate it.
    document.documentElement.lang = locale;
    registerRootComponent(Root);
  },
  hideSplash: () => document.getElementById('splash')?.remove(),
};
