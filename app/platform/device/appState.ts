import { AppState } from 'react-native';

import type { Unsubscribe } from '../Listeners';

/** In the browser, a hidden page is in the "background". */
export type AppStateStatus = 'active' | 'inactive' | 'background';

type Listener = (state: AppStateStatus) => void;

const toStatus = (state: string | null | undefined): AppStateStatus =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState = {
  current: (): AppStateStatus => toStatus(AppState.currentState),

  /** Calls `listener` for changes only. */
  onChange(listener: Listener): Unsubscribe {
    const subscription = AppState.addEventListener('change', (state) => listener(toStatus(state)));
    // Without a page (in Node) there is no subscription.
    return () => subscription?.remove();
  },

  /**
   * Calls `listener` with the current state, after the caller's synchronous code, and then with every change.
   */
  watch(listener: Listener): Unsubscribe {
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
