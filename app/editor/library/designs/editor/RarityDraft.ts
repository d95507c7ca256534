import { observableRef } from 'mobx';

import type { CardVersion } from '../../../../cards/cardRecords';
import { makeStore } from '../../../../core/stores/makeStore';
import type { EditedDesign } from './rarityFiles';
import { type RarityPhase, rarityPhases } from './rarityPhases';

/** A design on its way through the phases, which run forward only. */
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

  /** The file of the present phase, which may be written when later ones have begun. The last one taken counts. */
  async takeSnapshot(file: Promise<string>): Promise<void> {
    const { phase } = this;
    this.#snapshots.set(phase, file);
    const path = await file;
    if (this.#snapshots.get(phase) === file) this.change(phase, path);
  }

  /** Moves on from the main picture: to the small one, or without a photo past it. */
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

  /** The design with all its files. */
  async written(): Promise<EditedDesign> {
    await Promise.all(this.#snapshots.values());
    return this.design;
  }
}
