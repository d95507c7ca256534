import type { InMemoryCache, NormalizedCacheObject, ObservableQuery } from '@apollo/client';

import { logError } from '../core/errors/logError';
import { cacheStorage } from '../platform/storage/cacheStorage';
import { recordsBehind } from './activeQueries';

const COPY_KEY = 'apiCache';
const OWNER_KEY = 'apiCacheOwner';

/** In letters. A larger copy would slow down every start. */
const MAX_COPY_LENGTH = 1_500_000;

function parseCopy(text: string): NormalizedCacheObject {
  const copy: unknown = JSON.parse(text);
  const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
  if (!isRecord(copy) || !Object.values(copy as object).every(isRecord)) throw new Error('Not a cache');
  return copy as NormalizedCacheObject;
}

/** The copy of the cache on the device, which lets the first screens show something at once. */
export class CachePersistor {
  readonly #cache: InMemoryCache;
  readonly #storage: typeof cacheStorage;

  constructor(cache: InMemoryCache, storage = cacheStorage) {
    this.#cache = cache;
    this.#storage = storage;
  }

  /** When there is no room for everything, the copy holds what the screens in `shown` begin with. */
  async persist(shown: ObservableQuery[]): Promise<void> {
    const all = JSON.stringify(this.#cache.extract());
    const text = all.length <= MAX_COPY_LENGTH ? all : JSON.stringify(recordsBehind(shown, MAX_COPY_LENGTH));
    await this.#storage.setItem(COPY_KEY, text);
  }

  async restore(): Promise<void> {
    const text = await this.#storage.getItem(COPY_KEY);
    if (text === null) return;
    try {
      const records = parseCopy(text);
      // Screens may have fetched while the copy was being read, and what they got is newer.
      for (const [id, fields] of Object.entries(this.#cache.extract())) {
        records[id] = { ...records[id], ...fields };
      }
      this.#cache.restore(records);
    } catch (error) {
      logError('Damaged stored cache', error);
    }
  }

  purge(): Promise<void> {
    return this.#storage.removeItem(COPY_KEY);
  }

  /** Deletes a copy that an earlier run left for somebody else. */
  async reserveFor(uid: string): Promise<void> {
    if ((await this.#storage.getItem(OWNER_KEY)) === uid) return;
    await this.purge();
    await this.#storage.setItem(OWNER_KEY, uid);
  }
}
