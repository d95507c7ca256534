import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import { remoteSettingDefaults, type RemoteSettings } from '../../app/core/remoteSettings.ts';

/** The remote settings: one JSON file that anybody may edit while the server runs. */
export class Settings {
  readonly #file: string;
  readonly #log: (line: string) => void;
  #text: string | undefined;
  #stored: Partial<RemoteSettings> = {};

  constructor(file: string, log: (line: string) => void) {
    this.#file = file;
    this.#log = log;
    if (!existsSync(file)) this.write({});
  }

  /** What the file holds. While it is broken or half saved, what it held before. */
  stored(): Partial<RemoteSettings> {
    const text = existsSync(this.#file) ? readFileSync(this.#file, 'utf8') : '{}';
    if (text !== this.#text) {
      this.#text = text;
      this.#stored = this.#parse(text) ?? this.#stored;
    }
    return this.#stored;
  }

  current(): RemoteSettings {
    return { ...remoteSettingDefaults, ...this.stored() };
  }

  /** Writes the file anew: the defaults, with these changes. */
  write(changes: Partial<RemoteSettings>): void {
    // Left out, feedAd keeps its default on each phone, which is not the same on all.
    const settings = { ...remoteSettingDefaults, feedAd: undefined, ...changes };
    writeFileSync(this.#file, `${JSON.stringify(settings, null, 2)}\n`);
  }

  #parse(text: string): Partial<RemoteSettings> | undefined {
    try {
      const entries = Object.entries(JSON.parse(text));
      return Object.fromEntries(entries.filter(([key, value]) => this.#fits(key, value)));
    } catch (error) {
      this.#log(`${this.#file} can't be read, so the previous settings still apply. ${error}`);
      return undefined;
    }
  }

  #fits(key: string, value: unknown): boolean {
    const fits = typeof value === typeof remoteSettingDefaults[key as keyof RemoteSettings];
    if (!fits)
      this.#log(`${this.#file}: "${key}" is ignored. It isn't a setting, or its value has the wrong type.`);
    return fits;
  }
}
