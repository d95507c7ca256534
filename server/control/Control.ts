import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { backup, DatabaseSync } from 'node:sqlite';

import { dataFileIn, type Services } from '../Services.ts';
import { Faults } from './Faults.ts';

const ALL_PAGES = 2 ** 31 - 1;

/** What a test may do to its server. */
export class Control {
  readonly faults = new Faults();
  /** Off until a test asks: a full-screen ad comes by itself after a minute, and would cover any flow. */
  servesAds = false;
  /** As a lost connection would: the apps have to connect again. */
  readonly dropSockets: () => void;
  readonly #services: Services;
  readonly #snapshot: string;

  /** The data as it is now is what `reset` goes back to. */
  constructor(services: Services, dropSockets: () => void) {
    this.#services = services;
    this.dropSockets = dropSockets;
    this.#snapshot = join(services.dataFolder, 'snapshot.sqlite');
    rmSync(this.#snapshot, { force: true });
    services.db.run('VACUUM INTO :file', { file: this.#snapshot });
  }

  async reset(): Promise<void> {
    const { clock, settings, upkeep, dataFolder } = this.#services;
    this.dropSockets();
    this.faults.clear();
    this.servesAds = false;
    clock.set(Date.now());
    settings.write({});
    using snapshot = new DatabaseSync(this.#snapshot, { readOnly: true });
    await upkeep.pauseDuring(() => backup(snapshot, dataFileIn(dataFolder), { rate: ALL_PAGES }));
  }
}
