import { AppState } from 'react-native';

import type { Unsubscribe } from '../Listeners';

/** In the browser a hidden page is in the "background". */
export type AppStateStatus = 'active' | 'inactive' | 'background';

export interface AppStateService {
  current(): AppStateStatus;
  /** Changes only. */
  onChange(listener: (state: AppStateStatus) => void): Unsubscribe;
  /** The current state once, after the caller's own code has run to its end, and then every change. */
  watch(listener: (state: AppStateStatus) => void): Unsubscribe;
}

const toStatus = (state: string | null | undefined): AppStateStatus =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState: AppStateService = {
  current: () => toStatus(AppState.currentState),

  onChange(listener) {
    const subscription = AppState.addEventListener('change', (state) => listener(toStatus(state)));
    // Without a page (in Node) there is no subscription.
    return () => subscription?.remove();
  },

  watch(listener) {
    let last: AppStateStatus | undefined;
    let watching = true;
    const report = (state: AppStateStatus) => {
      if (!watching || state === last) return;
      last = state;
      listener(state);
    };
    const stop = appState.onChange(report);
    void Promise.resolve().then(() => report(appState.current()));
    return () => {
      watching = false;
      stop();
    };
  },
};
