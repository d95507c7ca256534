import { observableRef } from 'mobx';

import { makeStore } from '../../core/stores/makeStore';
import type { LayerKind, LayerRecord, RecordOf } from './layers';

/**
 * One layer. The object stays the same for the layer's whole life, so a late response can update its layer
 * even if another one is selected by then.
 */
export class DraggableItemStore<Item extends LayerRecord> {
  /** The saved fields. */
  record: Item;
  running: readonly Promise<unknown>[] = [];

  constructor(record: Item) {
    this.record = record;
    makeStore(this, { record: observableRef, running: observableRef });
  }

  get loading(): boolean {
    return this.running.length > 0;
  }

  update(changes: Partial<Omit<Item, 'id' | 'kind'>>): void {
    this.record = { ...this.record, ...changes };
  }

  /** Shows the layer as `loading` until the work succeeds or fails. */
  async whileLoading<Result>(work: Promise<Result>): Promise<Result> {
    this.setRunning([...this.running, work]);
    try {
      return await work;
    } finally {
      this.setRunning(this.running.filter((other) => other !== work));
    }
  }

  private setRunning(running: readonly Promise<unknown>[]): void {
    this.running = running;
  }
}

export type Layer<Kind extends LayerKind = LayerKind> = DraggableItemStore<RecordOf<Kind>>;

export const isKind = <Kind extends LayerKind>(
  layer: Layer | undefined,
  kind: Kind,
): layer is Layer & Layer<Kind> => layer?.record.kind === kind;
