import { randomUUID } from 'node:crypto';
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { root } from '../../scripts/processes.ts';
import type { System } from './Device.ts';

/** Android and iOS change the separators in the paths of bundled files, but not the letters and digits. */
const lettersOf = (path: string) => path.toLowerCase().replace(/[^a-z\d]/g, '');

const bundledFiles = globSync('{app/assets,node_modules/@expo-google-fonts}/**/*.{png,jpg,webp,ttf,otf}', {
  cwd: root,
});

function bundledAt(uri: string): string | undefined {
  const letters = lettersOf(uri);
  return bundledFiles.find((file) => letters.endsWith(lettersOf(file)));
}

/** The files that the app has stored, and those in its bundle. */
export class Disk extends Map<string, Uint8Array> {
  readonly cache: string;

  /**
   * With `before`, copies the files that remain after an update of the app. On iOS, the update changes their
   * folder.
   */
  constructor(system: System, before?: Disk) {
    super();
    const home = `file:///var/${system === 'ios' ? randomUUID() : 'app'}`;
    this.cache = system === 'ios' ? `${home}/Library/Caches/` : `${home}/cache/`;
    for (const [uri, bytes] of before ?? [])
      if (uri.startsWith(before!.cache)) this.set(uri.replace(before!.cache, this.cache), bytes);
  }

  read(uri: string): Uint8Array {
    const stored = this.get(uri);
    if (stored) return stored;
    const bundled = bundledAt(uri);
    if (!bundled) throw new Error(`No such file: ${uri}`);
    return readFileSync(join(root, bundled));
  }

  holds(uri: string): boolean {
    return this.has(uri) || bundledAt(uri) !== undefined;
  }
}

/** Accepts only strings: MMKV also stores numbers and booleans, but `getString` wouldn't find them. */
export class Texts extends Map<string, string> {
  override set(key: string, text: unknown) {
    if (typeof text !== 'string') throw new Error(`Can't store ${text} under "${key}"`);
    return super.set(key, text);
  }
}
