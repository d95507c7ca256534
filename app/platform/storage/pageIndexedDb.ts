import { del, get, keys, promisifyRequest, set, type UseStore } from 'idb-keyval';

/** A database that hangs must not block the app's start. */
const TIMEOUT_MS = 10_000;

/** A table of large values in IndexedDB. If the disk is full, new values stay in memory. */
export function pageIndexedDb<T>(name: string) {
  const memory = new Map<string, T>();
  const store = typeof indexedDB === 'undefined' ? undefined : storeOfShownPage(name);
  return {
    get: async (key: string): Promise<T | undefined> => memory.get(key) ?? (store && get<T>(key, store)),
    async set(key: string, value: T) {
      const stored =
        store &&
        (await set(key, value, store).then(
          () => true,
          () => false,
        ));
      if (stored) memory.delete(key);
      else memory.set(key, value);
    },
    async remove(key: string) {
      memory.delete(key);
      if (store) await del(key, store);
    },
    keys: async () => [...memory.keys(), ...(store ? await keys<string>(store) : [])],
  };
}

/**
 * An IndexedDB store whose connection is closed when the user leaves the page, and opened again at the next
 * use. Safari freezes such a page with its open connections, and all other tabs of the app would wait for
 * them.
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
    const result = (connection ??= open()).then((database) => {
      database.onclose = close;
      return use(database.transaction(name, mode).objectStore(name));
    });
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(reject, TIMEOUT_MS, new Error(`No result from the table "${name}"`));
    });
    try {
      return await Promise.race([result, timeout]);
    } catch (error) {
      close();
      // An aborted transaction gives no reason.
      throw error ?? new Error(`Nothing could be stored in the table "${name}"`);
    } finally {
      clearTimeout(timer);
    }
  };
}
