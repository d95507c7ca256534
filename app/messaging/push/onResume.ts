import { action } from 'mobx';

import { push } from '../../platform/backend/push';
import { appState } from '../../platform/device/appState';

/** Runs `catchUp` whenever the app may have missed news: when it comes to the front, or back online. */
export function onResume(catchUp: () => void): void {
  appState.onChange(action((state) => state === 'active' && catchUp()));
  push.onReconnect(action(catchUp));
}
