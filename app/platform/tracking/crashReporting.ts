import { createElement, type ComponentType } from 'react';

import { syncStorage } from '../storage/syncStorage';
import { CrashBoundary } from './CrashBoundary';
import { setTraceSampleRate, startTrace } from './performanceTraces';
import { describeFailure, sendTelemetry } from './telemetry';
import { onUncaughtError } from './uncaughtErrors';

const UNSENT_KEY = 'unsentCrash';

let transactionName: string | undefined;
let user: { id: string; username?: string } | undefined;

function sendStoredCrash(): void {
  const crash = syncStorage.get<object>(UNSENT_KEY);
  if (!crash) return;
  sendTelemetry(process.env.EXPO_PUBLIC_CRASH_REPORTS_URL, 'crash', crash).then(
    () => syncStorage.remove(UNSENT_KEY),
    () => {},
  );
}

function report(error: unknown): void {
  // Stored first, because after a fatal error the process ends before a request is sent.
  syncStorage.set(UNSENT_KEY, { failure: describeFailure(error), transactionName, user });
  sendStoredCrash();
}

/** Reports uncaught errors, with the screen on which they happened. */
export const crashReporting = {
  start({ tracesSampleRate }: { tracesSampleRate: number }): void {
    setTraceSampleRate(tracesSampleRate);
    onUncaughtError(report);
    sendStoredCrash();
  },

  setUser(signedIn: typeof user): void {
    user = signedIn;
  },

  setTransactionName(name: string): void {
    transactionName = name;
  },

  /**
   * Measures the first render. If a render fails, reports the error and shows a screen with a "try again"
   * button. `uncover` removes anything that would cover this screen, such as the launch picture.
   */
  wrap(Root: ComponentType, uncover?: () => void): ComponentType {
    const firstRender = startTrace('appStart');
    function onCrash(error: unknown) {
      uncover?.();
      report(error);
    }
    return function App() {
      return createElement(CrashBoundary, { onMount: firstRender.stop, onCrash }, createElement(Root));
    };
  },
};
