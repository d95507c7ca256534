import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { backup, DatabaseSync } from 'node:sqlite';

import { dataFileIn, type Services } from '../Services.ts';
import { Faults } from './Faults.ts';

const ALL_PAGES = 2 ** 31 - 1;

/** Lets a test reset its server and inject faults. */
export class Control {
  readonly faults = new Faults();
  /** Off by default: a full-screen ad opens by itself after a minute, and would cover what a test clicks. */
  servesAds = false;
  /** Closes all WebSockets, as a lost connection does. The apps have to reconnect. */
  readonly dropSockets: () => void;
  readonly #services: Services;
  readonly #snapshot: string;

  /** Takes a snapshot of the data, which `reset` restores. */
  constructor(services: Services, dropSockets: () => void) {
    this.#services = services;
    this.dropSockets = dropSockets;
    this.#snapshot = join(services.dataFolder, 'snapshot.sqlite');
    rmSync(this.#snapshot, { force: true });
    services.db.run('VACUUM INTO :file', { file: this.#snapshot });
  }

  async reset(): Promise<void> {
    const { clock, settings, jobRunner, dataFolder } = this.#services;
    this.dropSockets();
    this.faults.clear();
    this.servesAds = false;
    clock.set(Date.now());
    settings.write({});
    using snapshot = new DatabaseSync(this.#snapshot, { readOnly: true });
    await jobRunner.pauseDuring(() => backup(snapshot, dataFileIn(dataFolder), { rate: ALL_PAGES }));
  }
}
