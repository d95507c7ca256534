import type * as Phones from './uncaughtErrors';

export const onUncaughtError: typeof Phones.onUncaughtError = (listener) => {
  if (typeof window === 'undefined') return;
  window.addEventListener('error', (event) => listener(event.error ?? event.message));
  window.addEventListener('unhandledrejection', (event) => listener(event.reason));
};
