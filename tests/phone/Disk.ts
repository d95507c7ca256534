import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { root } from '../../scripts/processes.ts';

/** Each system spells the path of a bundled file in its own way, but with these letters. */
const lettersOf = (path: string) => path.toLowerCase().replace(/[^a-z\d]/g, '');

const bundledFiles = globSync('{app/assets,node_modules/@expo-google-fonts}/**/*.{png,jpg,webp,ttf,otf}', {
  cwd: root,
});

/** The files that the app has stored, and those that came with it. */
export class Disk extends Map<string, Uint8Array> {
  read(uri: string): Uint8Array {
    const stored = this.get(uri);
    if (stored) return stored;
    const letters = lettersOf(uri);
    const bundled = bundledFiles.find((file) => letters.endsWith(lettersOf(file)));
    if (!bundled) throw new Error(`No such file: ${uri}`);
    return readFileSync(join(root, bundled));
  }
}

/** Both of the phone's storages crash on anything but a text. */
export class Texts extends Map<string, string> {
  override set(key: string, text: unknown) {
    if (typeof text !== 'string') throw new Error(`Can't store ${text} under "${key}"`);
    return super.set(key, text);
  }
}
