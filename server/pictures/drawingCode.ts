import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** The relative paths in a source file: its imports, and the SVG files that it reads. */
const DEPENDENCIES = /'(\.[^']+\.(?:ts|svg))'/g;

function collect(file: string, sources: Map<string, string>): void {
  if (sources.has(file)) return;
  const source = readFileSync(file, 'utf8');
  sources.set(file, source);
  for (const [, path] of source.matchAll(DEPENDENCIES)) collect(join(dirname(file), path!), sources);
}

/** Returns all the code that decides how the pictures look. */
export function drawingCode(): string {
  const sources = new Map<string, string>();
  collect(join(import.meta.dirname, 'DrawnPictures.ts'), sources);
  return [...sources.values()].join('');
}
