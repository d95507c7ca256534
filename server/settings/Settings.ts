import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import { remoteSettingDefaults, type RemoteSettings } from '../../app/core/remoteSettings.ts';

/** The remote settings are in a JSON file, which can be edited while the server runs. */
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

  /** Returns the settings in the file. While it contains invalid JSON, the previous settings apply. */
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

  /** Overwrites the file with the defaults and these changes. */
  write(changes: Partial<RemoteSettings>): void {
    // `feedAd` is left out, because its default differs between phones.
    const settings = { ...remoteSettingDefaults, feedAd: undefined, ...changes };
    writeFileSync(this.#file, `${JSON.stringify(settings, null, 2)}\n`);
  }

  #parse(text: string): Partial<RemoteSettings> | undefined {
    try {
      const entries = Object.entries(JSON.parse(text));
      return Object.fromEntries(entries.filter(([key, value]) => this.#isValid(key, value)));
    } catch (error) {
      this.#log(`${this.#file} can't be read, so the previous settings still apply. ${error}`);
      return undefined;
    }
  }

  #isValid(key: string, value: unknown): boolean {
    const isValid = typeof value === typeof remoteSettingDefaults[key as keyof RemoteSettings];
    if (!isValid)
      this.#log(`${this.#file}: "${key}" is ignored. It isn't a setting, or its value has the wrong type.`);
    return isValid;
  }
}
