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

/** One named section of the browser's local storage. What that doesn't take, as when it is full, holds for this run. */
export function pageTexts(section: string): InstantTexts {
  const memory = new Map<string, string>();
  const name = (key: string) => `${section}:${key}`;
  return {
    get: (key) => memory.get(key) ?? localStore()?.getItem(name(key)) ?? undefined,
    set(key, text) {
      try {
        window.localStorage.setItem(name(key), text);
        memory.delete(key);
      } catch {
        memory.set(key, text);
      }
    },
    remove(key) {
      localStore()?.removeItem(name(key));
      memory.delete(key);
    },
  };
}
