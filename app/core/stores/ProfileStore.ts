import { observableRef, runInAction } from 'mobx';

import { appState } from '../../platform/device/appState';
import { instagramAppId } from '../../platform/otherApps/InstagramShareProvider';
import { otherApps } from '../../platform/otherApps/otherApps';
import { logCatch } from '../errors/logError';
import { remoteSettingDefaults, type RemoteSettings } from '../remoteSettings';
import { load, save } from '../storage';
import { makeStore } from './makeStore';

export interface ProfileSettings {
  /** The platform whose prices the app shows: "ps", "xbox", "pc" or "st". */
  platform: string;
  feedMode: 'recommendation' | 'following';
  postToInstagram: boolean;
  /** Collected since the last review prompt. */
  reviewScore: number;
  showedReview: number;
  /** How often the editor has been opened. */
  addedAPost: number;
}

const defaultSettings: ProfileSettings = {
  platform: 'ps',
  feedMode: 'recommendation',
  postToInstagram: false,
  reviewScore: 0,
  showedReview: 0,
  addedAPost: 0,
};

const MAX_COLORS = 7;

type ReviewSettings = Partial<
  Pick<RemoteSettings, 'reviewScoreThreshold' | 'postReviewScore' | 'squadReviewScore'>
>;

interface Device {
  load(key: string): Promise<unknown>;
  save(key: string, value: unknown): unknown;
  onAppState(listener: (state: string) => void): unknown;
  isAppInstalled(appId: string): Promise<boolean>;
}

const thisDevice: Device = {
  load,
  save,
  onAppState: (listener) => appState.onChange(listener),
  isAppInstalled: (appId) => otherApps.isAppInstalled(appId),
};

/** The preferences of this device. They survive a restart and a sign-out. */
export class ProfileStore {
  settings = defaultSettings;
  /** Oldest first. */
  colors: string[] = [];
  instagramInstalled = false;

  readonly #remote: ReviewSettings;
  /** Changes made before the stored values were loaded, to be repeated on those. Undefined afterwards. */
  #early: (() => void)[] | undefined = [];

  constructor(remote: ReviewSettings, device = thisDevice) {
    this.#remote = remote;
    makeStore(this, { settings: observableRef, colors: observableRef });

    void this.#restore(device);
    device
      .isAppInstalled(instagramAppId())
      .then((installed) => runInAction(() => (this.instagramInstalled = installed)))
      .catch(logCatch('Unable to check if instagram installed'));
    device.onAppState((state) => {
      // Until the stored values are loaded, a save would replace them with the defaults.
      if (state !== 'background' || this.#early) return;
      device.save('settings', this.settings);
      device.save('colors', this.colors);
    });
  }

  get platform(): string {
    return this.settings.platform;
  }

  get feedMode(): ProfileSettings['feedMode'] {
    return this.settings.feedMode;
  }

  get postToInstagram(): boolean {
    return this.settings.postToInstagram;
  }

  get reviewScoreThreshold(): number | undefined {
    const first = this.#remote.reviewScoreThreshold;
    return first === undefined ? undefined : first * 3 ** this.settings.showedReview;
  }

  get showStoreReview(): boolean {
    const { reviewScore } = this.settings;
    return reviewScore !== 0 && reviewScore > (this.reviewScoreThreshold ?? Infinity);
  }

  get recentColors(): string[] {
    return [...this.colors].reverse();
  }

  setSettings(stored?: Partial<ProfileSettings>): void {
    this.settings = { ...defaultSettings, ...stored };
  }

  setPlatform(platform: string | undefined): void {
    if (platform) this.#update(() => ({ platform }));
  }

  changeFeedMode(): void {
    this.#update(({ feedMode }) => ({
      feedMode: feedMode === 'recommendation' ? 'following' : 'recommendation',
    }));
  }

  setPostToInstagram(postToInstagram: boolean): void {
    this.#update(() => ({ postToInstagram }));
  }

  openedEditor(): void {
    this.#update(({ addedAPost }) => ({ addedAPost: addedAPost + 1 }));
  }

  postCreated(): void {
    this.#addScore('postReviewScore');
  }

  squadCreated(): void {
    this.#addScore('squadReviewScore');
  }

  reviewRequested(): void {
    this.#update(({ showedReview }) => ({ reviewScore: 0, showedReview: showedReview + 1 }));
  }

  pushColor(color: string): void {
    this.#change(() => {
      this.colors = [...this.colors.filter((other) => other !== color), color].slice(-MAX_COLORS);
    });
  }

  #addScore(setting: 'postReviewScore' | 'squadReviewScore'): void {
    const score = this.#remote[setting] ?? remoteSettingDefaults[setting];
    this.#update(({ reviewScore }) => ({ reviewScore: reviewScore + score }));
  }

  #update(changed: (settings: ProfileSettings) => Partial<ProfileSettings>): void {
    this.#change(() => (this.settings = { ...this.settings, ...changed(this.settings) }));
  }

  #change(change: () => void): void {
    this.#early?.push(change);
    change();
  }

  async #restore(device: Device): Promise<void> {
    const [settings, colors] = await Promise.all([device.load('settings'), device.load('colors')]);
    runInAction(() => {
      this.setSettings(typeof settings === 'object' && settings !== null ? settings : undefined);
      this.colors = Array.isArray(colors) ? colors : [];
      for (const change of this.#early ?? []) change();
      this.#early = undefined;
    });
  }
}
