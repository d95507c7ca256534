import { crc32 } from 'node:zlib';

import { currentSeason } from '../app/game/seasons.ts';
import type { Database } from './base/Database.ts';
import { sqlScripts } from './sqlScripts.ts';

export class SchemaVersionError extends Error {}

/** Changes with any table or trigger, but not with their comments or layout. */
function tablesStamp(): number {
  const text = sqlScripts('*').join('\n');
  return crc32(text.replace(/--.*|\s/g, '')) | 0;
}

/** An invented world that is older than the running season has no cards of it. */
function lacksSeason(db: Database): boolean {
  const find = (condition: string) => db.get(`SELECT 1 FROM players WHERE ${condition}`, { currentSeason });
  return !!find('true') && !find('season = :currentSeason');
}

/** Stamps a new data file, and answers whether it is one. One that other tables made would answer wrongly. */
export function stampOrRefuse(db: Database, dataFolder: string): boolean {
  const stamp = tablesStamp();
  if (!db.get('SELECT 1 FROM sqlite_schema')) {
    db.exec(`PRAGMA user_version = ${stamp}`);
    return true;
  }
  const isOurs = db.get<{ user_version: number }>('PRAGMA user_version')?.user_version === stamp;
  if (isOurs && !lacksSeason(db)) return false;
  db.close();
  throw new SchemaVersionError(
    `The data in "${dataFolder}" was made by another version of Kovira. Go back to that version to keep it. To start fresh, rename that folder, or set KOVIRA_DATA to another one.`,
  );
}
