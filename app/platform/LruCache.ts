/**
 * An LRU cache for promises, with a maximum total size. Failed loads are not cached, so they can be retried.
 */
export class LruCache<Value> {
  readonly #entries = new Map<string | number, { promise: Promise<Value>; size: number }>();
  readonly #maxSize: number;
  readonly #sizeOf: (value: Value) => number;

  constructor(maxSize: number, sizeOf: (value: Value) => number) {
    this.#maxSize = maxSize;
    this.#sizeOf = sizeOf;
  }

  get(key: string | number, load: () => Promise<Value>): Promise<Value> {
    const entry = this.#entries.get(key) ?? this.#start(key, load);
    this.#entries.delete(key);
    this.#entries.set(key, entry);
    return entry.promise;
  }

  clear(): void {
    this.#entries.clear();
  }

  #start(key: string | number, load: () => Promise<Value>) {
    const entry = { promise: load(), size: 0 };
    entry.promise.then(
      (value) => {
        entry.size = this.#sizeOf(value);
        this.#trim();
      },
      () => this.#entries.delete(key),
    );
    return entry;
  }

  #trim(): void {
    let total = [...this.#entries.values()].reduce((sum, { size }) => sum + size, 0);
    for (const [key, { size }] of this.#entries) {
      if (total <= this.#maxSize) return;
      if (size > 0) this.#entries.delete(key);
      total -= size;
    }
  }
}
