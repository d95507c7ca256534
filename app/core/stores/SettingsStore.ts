import { action, extendObservable, makeObservable } from 'mobx';

import { remoteConfig } from '../../platform/backend/remoteConfig';
import { appInfo } from '../../platform/device/appInfo';
import { logError } from '../errors/logError';
import { remoteSettingDefaults, type RemoteSettings } from '../remoteSettings';

type RemoteConfig = Pick<typeof remoteConfig, 'setDefaults' | 'getAll' | 'fetchAndActivate'>;
type RemoteValues = ReturnType<RemoteConfig['getAll']>;

// oxlint-disable-next-line no-unsafe-declaration-merging -- the constructor adds one field for each setting
export interface SettingsStore extends Readonly<Partial<RemoteSettings>> {}

/** The remote settings, each a field of its own name. All are absent until the defaults have been applied. */
// oxlint-disable-next-line no-unsafe-declaration-merging
export class SettingsStore {
  readonly #system: typeof appInfo.system;
  readonly #defaults: RemoteSettings;

  constructor(remote: RemoteConfig = remoteConfig, system = appInfo.system) {
    this.#system = system;
    this.#defaults = { ...remoteSettingDefaults, feedAd: system !== 'android' };
    extendObservable(this, Object.fromEntries(Object.keys(this.#defaults).map((key) => [key, undefined])));
    makeObservable(this, { setConfig: action });
    void this.#load(remote);
  }

  get commonAdUnitAd(): string | undefined {
    return this.#system === 'ios' ? this.commonAdUnitAdIOS : this.commonAdUnitAdAndroid;
  }

  get userPostsInterstitialAdUnitAd(): string {
    return this.#system === 'android' ? 'posts-interstitial-android' : 'posts-interstitial-ios';
  }

  /** One action for all fields: nobody sees an old price beside a new one. */
  setConfig(values: RemoteValues): void {
    for (const [key, fallback] of Object.entries(this.#defaults)) {
      const value = values[key];
      Object.assign(this, { [key]: value === undefined ? fallback : readLike(fallback, value) });
    }
  }

  async #load(remote: RemoteConfig): Promise<void> {
    try {
      await remote.setDefaults(this.#defaults);
      this.setConfig(remote.getAll());
      await remote.fetchAndActivate();
      this.setConfig(remote.getAll());
    } catch (error) {
      logError('Configs were not parsed', error);
      if (this.feedVersion === undefined) this.setConfig({});
    }
  }
}

function readLike(example: boolean | number | string, value: RemoteValues[string]) {
  if (typeof example === 'boolean') return value.asBoolean();
  return typeof example === 'number' ? value.asNumber() : value.asString();
}
