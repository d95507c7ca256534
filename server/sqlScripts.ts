import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Those with this name, of all folders: "tables" or "triggers". */
export function sqlScripts(name: string): string[] {
  const files = globSync(`*/${name}.sql`, { cwd: import.meta.dirname }).sort();
  return files.map((file) => readFileSync(join(import.meta.dirname, file), 'utf8'));
}
