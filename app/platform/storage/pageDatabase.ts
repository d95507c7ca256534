import { del, get, keys, promisifyRequest, set, type UseStore } from 'idb-keyval';

export interface PageDatabase<T> {
  get(key: string): Promise<T | undefined>;
  set(key: string, value: T): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

/** Nobody waits longer for what is stored, not even the start. */
const ANSWER_TIME_LIMIT = 10_000;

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
  const store = storeOfShownPage(name);
  return {
    get: (key) => get<T>(key, store),
    set: (key, value) => set(key, value, store),
    remove: (key) => del(key, store),
    keys: () => keys<string>(store),
  };
}

/**
 * Safari freezes a page that is left, and its connections with it: whatever any page of the app then asked of the
 * database would wait for them. So they are closed, and opened again at the next use.
 */
function storeOfShownPage(name: string): UseStore {
  let connection: Promise<IDBDatabase> | undefined;

  function open() {
    const request = indexedDB.open(`kovira-${name}`);
    request.onupgradeneeded = () => request.result.createObjectStore(name);
    return promisifyRequest(request);
  }
  function close() {
    connection?.then((database) => database.close()).catch(() => {});
    connection = undefined;
  }
  window.addEventListener('pagehide', close);

  return async (mode, use) => {
    const answer = (connection ??= open()).then((database) => {
      database.onclose = close;
      return use(database.transaction(name, mode).objectStore(name));
    });
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(reject, ANSWER_TIME_LIMIT, new Error(`No answer from the table "${name}"`));
    });
    try {
      return await Promise.race([answer, tooLate]);
    } catch (error) {
      close();
      // An aborted transaction gives no reason.
      throw error ?? new Error(`Nothing could be stored in the table "${name}"`);
    } finally {
      clearTimeout(timer);
    }
  };
}
