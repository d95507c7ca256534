import { createStore, del, get, keys, set } from 'idb-keyval';

export interface PageDatabase<T> {
  get(key: string): Promise<T | undefined>;
  set(key: string, value: T): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

/** A table of large values in the browser's own database; kept in memory where there is none. */
export function pageDatabase<T>(name: string): PageDatabase<T> {
  if (typeof indexedDB === 'undefined') {
    const memory = new Map<string, T>();
    return {
      get: async (key) => memory.get(key),
      set: async (key, value) => void memory.set(key, value),
      remove: async (key) => void memory.delete(key),
      keys: async () => [...memory.keys()],
    };
  }
  const store = createStore(`kovira-${name}`, name);
  return {
    get: (key) => get<T>(key, store),
    set: (key, value) => set(key, value, store),
    remove: (key) => del(key, store),
    keys: () => keys<string>(store),
  };
}
