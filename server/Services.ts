import { mkdirSync } from 'node:fs';
import { join } from 'node:path';

import { Accounts } from './accounts/Accounts.ts';
import { Sessions } from './accounts/Sessions.ts';
import { Signer } from './accounts/Signer.ts';
import { Clock } from './base/Clock.ts';
import { Database } from './base/Database.ts';
import { JobRunner } from './base/JobRunner.ts';
import { Files } from './files/Files.ts';
import { StoredEmails } from './mail/StoredEmails.ts';
import { Push } from './push/Push.ts';
import { Records } from './records/Records.ts';
import { Settings } from './settings/Settings.ts';
import { stampOrRefuse } from './schemaVersion.ts';
import { sqlScripts } from './sqlScripts.ts';

/** The services that all areas share. They are created once for each running server. */
export interface Services {
  dataFolder: string;
  /** Prints a line for the person who runs the server. */
  log: (line: string) => void;
  db: Database;
  clock: Clock;
  settings: Settings;
  signer: Signer;
  accounts: Accounts;
  sessions: Sessions;
  records: Records;
  files: Files;
  push: Push;
  emails: StoredEmails;
  jobRunner: JobRunner;
}

export function dataFileIn(dataFolder: string): string {
  return join(dataFolder, 'kovira.sqlite');
}

export function createServices(dataFolder: string, log: Services['log']): Services {
  // Only this user of the machine may open the folder: it contains emails, chats and the key that signs all
  // tokens.
  mkdirSync(dataFolder, { recursive: true, mode: 0o700 });
  const db = new Database(dataFileIn(dataFolder));
  // Only for a new file: another server may be seeding it, and then blocks all other writers for a minute.
  if (stampOrRefuse(db, dataFolder)) createTables(db);
  const clock = new Clock();
  const signer = new Signer(join(dataFolder, 'token.key'), clock);
  return {
    dataFolder,
    log,
    db,
    clock,
    settings: new Settings(join(dataFolder, 'settings.json'), log),
    signer,
    accounts: new Accounts(db, clock),
    sessions: new Sessions(db, clock, signer),
    records: new Records(db),
    files: new Files(db, clock, join(dataFolder, 'files')),
    push: new Push(),
    emails: new StoredEmails(db, clock, log),
    jobRunner: new JobRunner(db, log),
  };
}

/** The triggers come last, because they refer to the tables of other folders. */
function createTables(db: Database): void {
  db.transaction(() => {
    for (const script of [...sqlScripts('tables'), ...sqlScripts('triggers')]) db.exec(script);
  });
}
