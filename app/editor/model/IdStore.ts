import type { DraggableItem } from './layers';

/** Counting on from a number near the largest would give the same one again and again. */
const MOST = 1e12;

const after = (numbers: number[]) => Math.max(-1, ...numbers.filter((number) => number < MOST)) + 1;

/** Hands out a document's ids and orders, beginning above those of the layers it starts with. */
export class IdStore {
  id: number;
  order: number;

  constructor(layers: DraggableItem[] = []) {
    this.id = after(layers.map(({ id }) => Number(id)));
    this.order = after(layers.map(({ order }) => order));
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
