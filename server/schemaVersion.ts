import { crc32 } from 'node:zlib';

import { currentSeason } from '../app/game/seasons.ts';
import type { Database } from './base/Database.ts';
import { sqlScripts } from './sqlScripts.ts';

export class SchemaVersionError extends Error {}

/** Returns a checksum of all tables and triggers. It ignores their comments and white space. */
function schemaVersion(): number {
  const text = sqlScripts('*').join('\n');
  return crc32(text.replace(/--.*|\s/g, '')) | 0;
}

/** Seed data that is older than the current season has no cards of it. */
function lacksSeason(db: Database): boolean {
  const find = (condition: string) => db.get(`SELECT 1 FROM players WHERE ${condition}`, { currentSeason });
  return !!find('true') && !find('season = :currentSeason');
}

/**
 * Stores the schema version in a new data file and returns true, or checks that of an existing file. With
 * other tables than the server expects, queries would fail or return wrong data.
 */
export function stampOrRefuse(db: Database, dataFolder: string): boolean {
  const version = schemaVersion();
  if (!db.get('SELECT 1 FROM sqlite_schema')) {
    db.exec(`PRAGMA user_version = ${version}`);
    return true;
  }
  const isCurrent = db.get<{ user_version: number }>('PRAGMA user_version')?.user_version === version;
  if (isCurrent && !lacksSeason(db)) return false;
  db.close();
  throw new SchemaVersionError(
    `The data in "${dataFolder}" was made by another version of Kovira. Go back to that version to keep it. To start fresh, rename that folder, or set KOVIRA_DATA to another one.`,
  );
}
