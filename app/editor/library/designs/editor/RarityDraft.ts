import { observableRef } from 'mobx';

import type { CardVersion } from '../../../../cards/cardRecords';
import { makeStore } from '../../../../core/stores/makeStore';
import type { EditedDesign } from './rarityFiles';
import { type RarityPhase, rarityPhases } from './rarityPhases';

/** A design that the user is making, phase by phase. There is no way back to an earlier phase. */
export class RarityDraft {
  readonly base: CardVersion;
  design: EditedDesign;
  /** The photo that is being fitted. */
  picture: string;
  index = 0;
  name?: string;
  readonly #phases: RarityPhase[];
  readonly #snapshots = new Map<RarityPhase, Promise<string>>();

  constructor(base: CardVersion, picture: string) {
    this.base = base;
    this.design = base;
    this.picture = picture;
    this.#phases = rarityPhases(base);
    makeStore(this, { base: false, design: observableRef });
  }

  get phase(): RarityPhase {
    return this.#phases[this.index]!;
  }

  get isLastPhase(): boolean {
    return this.index === this.#phases.length - 1;
  }

  change({ keys }: RarityPhase, value: string): void {
    this.design = { ...this.design, ...Object.fromEntries(keys.map((key) => [key, value])) };
  }

  /** Sets this phase's picture once its file is written, perhaps in a later phase. The last file wins. */
  async takeSnapshot(file: Promise<string>): Promise<void> {
    const { phase } = this;
    this.#snapshots.set(phase, file);
    const path = await file;
    if (this.#snapshots.get(phase) === file) this.change(phase, path);
  }

  /** Goes on to the small picture, or skips that phase if there is no photo for it. */
  leaveMainImage(smallPicture?: string): void {
    if (this.phase.type !== 'image') return;
    this.picture = smallPicture ?? this.picture;
    this.index += smallPicture ? 1 : 2;
  }

  setName(name: string): void {
    this.name = name;
  }

  next(): void {
    if (!this.isLastPhase) this.index++;
  }

  /** Returns the design once all its files are written. */
  async written(): Promise<EditedDesign> {
    await Promise.all(this.#snapshots.values());
    return this.design;
  }
}
