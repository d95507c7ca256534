import type { InstantTexts } from './instantTexts';

function localStore(): Storage | undefined {
  try {
    return window.localStorage;
  } catch {
    // There is no page, or the user has blocked site data.
    return undefined;
  }
}

/** A page hears only of what the other tabs write, never of its own writes. */
export function watchOtherTabs(section: string, key: string, listener: () => void): void {
  if (!localStore()) return;
  window.addEventListener('storage', (event) => event.key === `${section}:${key}` && listener());
}

/** One named section of the browser's local storage; kept in memory where there is none. */
export function pageTexts(section: string): InstantTexts {
  const memory = new Map<string, string>();
  const name = (key: string) => `${section}:${key}`;
  return {
    get: (key) => localStore()?.getItem(name(key)) ?? memory.get(key),
    set(key, text) {
      const store = localStore();
      if (store) store.setItem(name(key), text);
      else memory.set(key, text);
    },
    remove(key) {
      localStore()?.removeItem(name(key));
      memory.delete(key);
    },
  };
}
