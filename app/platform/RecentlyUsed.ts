/** Keeps what was loaded last, up to a total weight. A load that fails is forgotten, so it can be tried again. */
export class RecentlyUsed<Value> {
  readonly #entries = new Map<string | number, { promise: Promise<Value>; weight: number }>();
  readonly #mostWeight: number;
  readonly #weigh: (value: Value) => number;

  constructor(mostWeight: number, weigh: (value: Value) => number) {
    this.#mostWeight = mostWeight;
    this.#weigh = weigh;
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
    const entry = { promise: load(), weight: 0 };
    entry.promise.then(
      (value) => {
        entry.weight = this.#weigh(value);
        this.#trim();
      },
      () => this.#entries.delete(key),
    );
    return entry;
  }

  #trim(): void {
    let total = [...this.#entries.values()].reduce((sum, { weight }) => sum + weight, 0);
    for (const [key, { weight }] of this.#entries) {
      if (total <= this.#mostWeight) return;
      if (weight > 0) this.#entries.delete(key);
      total -= weight;
    }
  }
}
