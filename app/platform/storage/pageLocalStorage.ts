import { withMemoryFallback } from './fullDisk';

function localStore(): Storage | undefined {
  try {
    return window.localStorage;
  } catch {
    // There is no page (in Node), or the user has blocked site data.
    return undefined;
  }
}

/** Calls `listener` when another tab writes. A page gets no event for its own writes. */
export function watchOtherTabs(section: string, listener: (key: string) => void): void {
  if (!localStore()) return;
  window.addEventListener('storage', ({ key }) => {
    if (key?.startsWith(`${section}:`)) listener(key.slice(section.length + 1));
  });
}

/** A named section of the browser's localStorage. */
export function pageLocalStorage(section: string) {
  const name = (key: string) => `${section}:${key}`;
  return withMemoryFallback({
    get: (key) => localStore()?.getItem(name(key)) ?? undefined,
    set: (key, text) => window.localStorage.setItem(name(key), text),
    remove: (key) => localStore()?.removeItem(name(key)),
    keys: () =>
      Object.keys(localStore() ?? {})
        .filter((key) => key.startsWith(name('')))
        .map((key) => key.slice(name('').length)),
  });
}
