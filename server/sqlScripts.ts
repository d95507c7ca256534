import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Returns the SQL files of all folders that have this name: "tables", "triggers", or "*" for all. */
export function sqlScripts(name: string): string[] {
  const files = globSync(`*/${name}.sql`, { cwd: import.meta.dirname }).sort();
  return files.map((file) => readFileSync(join(import.meta.dirname, file), 'utf8'));
}
