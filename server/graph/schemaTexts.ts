import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { eventFields } from '../standings/eventFields.ts';

/** Returns the text of every `schema.graphql`, and the fields of these events. */
export function schemaTexts(eventIds: string[]): string[] {
  const serverFolder = join(import.meta.dirname, '..');
  const files = globSync('*/schema.graphql', { cwd: serverFolder }).sort();
  return [
    ...files.map((file) => readFileSync(join(serverFolder, file), 'utf8')),
    ...eventFields(eventIds).typeDefs,
  ];
}
