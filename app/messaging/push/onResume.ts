import { action } from 'mobx';

import { push } from '../../platform/backend/push';
import { appState } from '../../platform/device/appState';

/** Calls `listener` when the app may have missed pushes: it comes to the foreground or back online. */
export function onResume(listener: () => void): void {
  appState.onChange(action((state) => state === 'active' && listener()));
  push.onReconnect(action(listener));
}
