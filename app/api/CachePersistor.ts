import type { InMemoryCache, NormalizedCacheObject, ObservableQuery } from '@apollo/client';

import { logError } from '../core/errors/logError';
import { cacheStorage } from '../platform/storage/cacheStorage';
import { cacheOfFirstPages } from './activeQueries';

const COPY_KEY = 'apiCache';
const OWNER_KEY = 'apiCacheOwner';

/** In characters. A larger copy would slow down every start. */
const MAX_COPY_LENGTH = 1_500_000;

function parseCopy(text: string): NormalizedCacheObject {
  const copy: unknown = JSON.parse(text);
  const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
  if (!isRecord(copy) || !Object.values(copy as object).every(isRecord)) throw new Error('Not a cache');
  return copy as NormalizedCacheObject;
}

/** Stores the cache on the device, so that the first screens have data at once. */
export class CachePersistor {
  readonly #cache: InMemoryCache;
  readonly #storage: typeof cacheStorage;

  constructor(cache: InMemoryCache, storage = cacheStorage) {
    this.#cache = cache;
    this.#storage = storage;
  }

  /** If the cache is too large, only the first pages of the `active` queries are stored. */
  async persist(active: ObservableQuery[]): Promise<void> {
    const all = JSON.stringify(this.#cache.extract());
    const text =
      all.length <= MAX_COPY_LENGTH ? all : JSON.stringify(cacheOfFirstPages(active, MAX_COPY_LENGTH));
    await this.#storage.setItem(COPY_KEY, text);
  }

  async restore(): Promise<void> {
    const text = await this.#storage.getItem(COPY_KEY);
    if (text === null) return;
    try {
      const records = parseCopy(text);
      // Screens may have fetched newer data while the copy was being read.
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

  /** Deletes the copy if it belongs to another user. */
  async reserveFor(uid: string): Promise<void> {
    if ((await this.#storage.getItem(OWNER_KEY)) === uid) return;
    await this.purge();
    await this.#storage.setItem(OWNER_KEY, uid);
  }
}
