// node scripts/build.ts app|gallery [folder]
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

import { expoOffline, type Outcome, root, runNode, tools } from './processes.ts';

export type Entry = 'app' | 'gallery';

export const buildFolder = (entry: Entry): string => join(root, 'dist', entry);

/** Changes whenever a build would come out differently. */
function fingerprint(entry: Entry): string {
  const sources = [
    '{app,public}/**',
    'index.ts',
    'app.{json,config.ts}',
    '*.config.cjs',
    'package-lock.json',
    '.env*',
  ];
  if (entry === 'gallery') sources.push('stories/**', 'server/pictures/**');
  const hash = createHash('sha256');
  for (const file of globSync(sources, { cwd: root }).sort()) {
    const { size, mtimeMs } = statSync(join(root, file));
    hash.update(`${file} ${size} ${mtimeMs}\n`);
  }
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return hash.update(JSON.stringify(settings)).digest('hex');
}

export function isBuilt(entry: Entry, folder = buildFolder(entry)): boolean {
  const stamp = join(folder, '.sources');
  return existsSync(stamp) && readFileSync(stamp, 'utf8') === fingerprint(entry);
}

/** Builds the app or the gallery for the browser, unless the folder already holds this very build. */
export async function buildWeb(entry: Entry, folder = buildFolder(entry)): Promise<Outcome> {
  if (isBuilt(entry, folder)) return { ok: true, output: '' };
  const sources = fingerprint(entry);
  const outcome = await runNode([tools.expo, 'export', '--platform', 'web', '--output-dir', folder], {
    ...expoOffline,
    KOVIRA_ENTRY: entry,
  });
  if (outcome.ok) writeFileSync(join(folder, '.sources'), sources);
  return outcome;
}

export function buildPhones(): Promise<Outcome> {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  return runNode([tools.expo, 'export', ...platforms, '--output-dir', 'dist/phones'], expoOffline);
}

if (import.meta.main) {
  const [entry, folder] = process.argv.slice(2);
  const { ok, output } = await buildWeb(entry === 'gallery' ? 'gallery' : 'app', folder && resolve(folder));
  console.log(ok ? 'Built.' : output);
  process.exitCode = ok ? 0 : 1;
}
