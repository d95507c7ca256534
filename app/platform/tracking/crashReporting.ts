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
  // Stored first: after a fatal error the process ends before a request gets out.
  syncStorage.set(UNSENT_KEY, { failure: describeFailure(error), transactionName, user });
  sendStoredCrash();
}

/** Errors that nobody caught, each with the screen it happened on. */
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
   * Times the first drawing, and turns a failed drawing into a report and a way to try again.
   * `uncover` takes away what would hide that, such as the launch picture.
   */
  wrap(Root: ComponentType, uncover?: () => void): ComponentType {
    const firstDrawing = startTrace('appStart');
    function onCrash(error: unknown) {
      uncover?.();
      report(error);
    }
    return function App() {
      return createElement(CrashBoundary, { onMount: firstDrawing.stop, onCrash }, createElement(Root));
    };
  },
};
