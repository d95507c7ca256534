/** Chance that is the same on every machine: equal seeds give equal sequences. */
export class Random {
  #state = 2166136261;

  constructor(seed: string) {
    for (const letter of seed) this.#state = Math.imul(this.#state ^ letter.codePointAt(0)!, 16777619);
  }

  /** From 0 up to, not including, 1. */
  next(): number {
    this.#state = (this.#state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), 1 | this.#state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number; both ends can come. */
  int(min: number, max: number): number {
    return min + Math.floor(this.next() * (max - min + 1));
  }

  chance(probability: number): boolean {
    return this.next() < probability;
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.int(0, items.length - 1)]!;
  }

  /** Up to `count` different items, in a new order. */
  sample<Item>(items: readonly Item[], count: number): Item[] {
    const rest = [...items];
    const length = Math.min(count, rest.length);
    return Array.from({ length }, () => rest.splice(this.int(0, rest.length - 1), 1)[0]!);
  }
}
