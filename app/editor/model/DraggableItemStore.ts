import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { LayerKind, LayerRecord, RecordOf } from './layers';

/** One layer, for as long as it lives. A late answer holds on to this, and so finds its layer whatever is selected by then. */
export class DraggableItemStore<Item extends LayerRecord> {
  /** What is saved. */
  store: Item;
  /** The first layer of its kind that the user added. It carries the kind's tour. */
  readonly hasCopilot: boolean;
  private running = 0;

  constructor(store: Item, hasCopilot = false) {
    this.store = store;
    this.hasCopilot = hasCopilot;
    makeStore(this, { store: observableRef, hasCopilot: false });
  }

  get loading(): boolean {
    return this.running > 0;
  }

  update(changes: Partial<Omit<Item, 'id' | 'kind'>>): void {
    this.store = { ...this.store, ...changes };
  }

  /** Shows the layer as `loading` until the work has ended, however it ends. */
  async whileLoading<Result>(work: Promise<Result>): Promise<Result> {
    this.count(1);
    try {
      return await work;
    } finally {
      this.count(-1);
    }
  }

  private count(change: number): void {
    this.running += change;
  }
}

export type Layer<Kind extends LayerKind = LayerKind> = DraggableItemStore<RecordOf<Kind>>;

export const isKind = <Kind extends LayerKind>(
  layer: Layer | undefined,
  kind: Kind,
): layer is Layer & Layer<Kind> => layer?.store.kind === kind;
