import { action, extendObservable, makeObservable } from 'mobx';

import { remoteConfig } from '../../platform/backend/remoteConfig';
import { scheduleRetry } from '../../platform/backend/retry';
import { appInfo } from '../../platform/device/appInfo';
import { logError } from '../errors/logError';
import { remoteSettingDefaults, type RemoteSettings } from '../remoteSettings';

type RemoteValues = ReturnType<typeof remoteConfig.getAll>;

// oxlint-disable-next-line no-unsafe-declaration-merging -- the constructor adds one field for each setting
export interface SettingsStore extends Readonly<Partial<RemoteSettings>> {}

/** The remote settings, one field each. All are undefined until the defaults have been applied. */
// oxlint-disable-next-line no-unsafe-declaration-merging
export class SettingsStore {
  readonly #system: typeof appInfo.system;
  readonly #defaults: RemoteSettings;
  readonly #remote: typeof remoteConfig;

  constructor(remote = remoteConfig, system = appInfo.system) {
    this.#system = system;
    this.#defaults = { ...remoteSettingDefaults, feedAd: system !== 'android' };
    extendObservable(this, Object.fromEntries(Object.keys(this.#defaults).map((key) => [key, undefined])));
    makeObservable(this, { setConfig: action });
    this.#remote = remote;
    void this.#load();
  }

  get commonAdUnitAd(): string | undefined {
    return this.#system === 'ios' ? this.commonAdUnitAdIOS : this.commonAdUnitAdAndroid;
  }

  get userPostsInterstitialAdUnitAd(): string {
    return this.#system === 'android' ? 'posts-interstitial-android' : 'posts-interstitial-ios';
  }

  /** Sets all fields in one action, so that observers never see an old price beside a new one. */
  setConfig(values: RemoteValues): void {
    for (const [key, fallback] of Object.entries(this.#defaults)) {
      const value = values[key];
      Object.assign(this, { [key]: value === undefined ? fallback : readLike(fallback, value) });
    }
  }

  /** Refetches the settings, as when the server refuses an old price. Resolves to false after a failure. */
  async refresh(): Promise<boolean> {
    try {
      await this.#remote.fetchAndActivate();
      this.setConfig(this.#remote.getAll());
      return true;
    } catch (error) {
      logError('Configs were not parsed', error);
      return false;
    }
  }

  async #load(): Promise<void> {
    try {
      await this.#remote.setDefaults(this.#defaults);
      this.setConfig(this.#remote.getAll());
    } catch (error) {
      logError('Configs were not parsed', error);
      this.setConfig({});
    }
    // Retries until the first success. Afterwards only `refresh` fetches the settings again.
    for (let attempt = 0; !(await this.refresh()); attempt++)
      await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve));
  }
}

function readLike(example: boolean | number | string, value: RemoteValues[string]) {
  if (typeof example === 'boolean') return value.asBoolean();
  return typeof example === 'number' ? value.asNumber() : value.asString();
}
