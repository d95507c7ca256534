import type { DraggableItem } from './layers';

/** Higher numbers are ignored: above 2^53, adding 1 can return the same number again. */
const MAX_COUNT = 1e12;

const nextAfter = (numbers: number[]) => Math.max(-1, ...numbers.filter((number) => number < MAX_COUNT)) + 1;

/** Returns new ids and orders for a document, higher than those of its existing layers. */
export class IdStore {
  id: number;
  order: number;

  constructor(layers: DraggableItem[] = []) {
    this.id = nextAfter(layers.map(({ id }) => Number(id)));
    this.order = nextAfter(layers.map(({ order }) => order));
  }

  nextId(): string {
    return String(this.id++);
  }

  nextOrder(): number {
    return this.order++;
  }

  serialize(): { id: number; order: number } {
    return { id: this.id, order: this.order };
  }
}
