import type { OnUncaughtError } from './uncaughtErrors';

export const onUncaughtError: OnUncaughtError = (listener) => {
  if (typeof window === 'undefined') return;
  window.addEventListener('error', (event) => listener(event.error ?? event.message));
  window.addEventListener('unhandledrejection', (event) => listener(event.reason));
};
