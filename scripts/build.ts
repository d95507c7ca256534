// node scripts/build.ts app|gallery [folder]
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

import { expoOffline, type Outcome, root, runNode, tools } from './processes.ts';

export type Entry = 'app' | 'gallery';
type Build = Entry | 'phones';

export const buildFolder = (entry: Build): string => join(root, 'dist', entry);

/** Returns a hash of all that the build depends on. Files count by size and date. */
function fingerprint(entry: Build): string {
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

export function isBuilt(entry: Build, folder = buildFolder(entry)): boolean {
  const stamp = join(folder, '.sources');
  return existsSync(stamp) && readFileSync(stamp, 'utf8') === fingerprint(entry);
}

/** Builds, unless the folder already has an up-to-date build. */
async function build(entry: Build, folder: string, options: string[]): Promise<Outcome> {
  if (isBuilt(entry, folder)) return { ok: true, output: '' };
  const sources = fingerprint(entry);
  const outcome = await runNode([tools.expo, 'export', ...options, '--output-dir', folder], {
    ...expoOffline,
    KOVIRA_ENTRY: entry,
  });
  if (outcome.ok) writeFileSync(join(folder, '.sources'), sources);
  return outcome;
}

/** Builds the app or the gallery for browsers. */
export const buildWeb = (entry: Entry, folder = buildFolder(entry)): Promise<Outcome> =>
  build(entry, folder, ['--platform', 'web']);

/**
 * Builds the release bundles for Android and iOS, as the JavaScript that a real build gives to the Hermes
 * compiler.
 */
export const buildPhones = (): Promise<Outcome> =>
  build('phones', buildFolder('phones'), [
    '--platform',
    'android',
    '--platform',
    'ios',
    '--no-bytecode',
    '--no-minify',
  ]);

export function phoneBundle(system: 'android' | 'ios'): string {
  const { fileMetadata } = JSON.parse(readFileSync(join(buildFolder('phones'), 'metadata.json'), 'utf8'));
  return join(buildFolder('phones'), fileMetadata[system].bundle);
}

if (import.meta.main) {
  const [entry, folder] = process.argv.slice(2);
  const { ok, output } = await buildWeb(entry === 'gallery' ? 'gallery' : 'app', folder && resolve(folder));
  console.log(ok ? 'Built.' : output);
  process.exitCode = ok ? 0 : 1;
}
