import { sendTelemetry } from './telemetry';

export interface Trace {
  /** Only the first call counts. */
  stop(): void;
}

let sampleRate = 0;

/** The share of traces that are sent, from 0 to 1. */
export function setTraceSampleRate(rate: number): void {
  sampleRate = rate;
}

export function startTrace(name: string): Trace {
  const started = performance.now();
  let wanted = Math.random() < sampleRate;
  return {
    stop() {
      if (!wanted) return;
      wanted = false;
      const trace = { name, durationMs: Math.round(performance.now() - started) };
      sendTelemetry(process.env.EXPO_PUBLIC_CRASH_REPORTS_URL, 'trace', trace).catch(() => {});
    },
  };
}
