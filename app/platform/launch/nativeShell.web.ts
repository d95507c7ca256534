import { registerRootComponent } from 'expo';

import type { NativeShell } from './nativeShell';

export const nativeShell: NativeShell = {
  register: (_name, Root) => registerRootComponent(Root),
  hideSplash() {},
};
