import { action, makeObservable, observable, runInAction } from 'mobx';

import { colorScheme } from '../../platform/device/colorScheme';
import { setColorTheme } from '../analytics';
import { logCatch } from '../errors/logError';
import type { ThemeChoice, ThemeName } from './themes';
import { ThemeStore } from './ThemeStore';

/** Some devices report both schemes in a row, for example while they take the app switcher's pictures. */
const SETTLE_TIME = 800;

/** The current theme: the user's choice, or the device's scheme while the choice is "system". */
export class AppliedTheme {
  name: ThemeName;
  followsDevice = true;

  readonly #device: typeof colorScheme;
  readonly #store: typeof ThemeStore;
  #stopListening: (() => void) | undefined;
  #settleTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(device = colorScheme, store = ThemeStore) {
    this.#device = device;
    this.#store = store;
    this.name = device.current() ?? 'light';
    makeObservable<this, 'setName'>(this, { name: observable, followsDevice: observable, setName: action });
  }

  async restore(): Promise<void> {
    await this.#store.getTheme().then((choice) => this.#apply(choice ?? 'system'), logCatch('Load theme'));
  }

  /** A choice that can't be stored is not applied: it would be gone at the next start. */
  async choose(choice: ThemeChoice): Promise<void> {
    await this.#store.setTheme(choice).then(() => this.#apply(choice), logCatch('Save theme'));
  }

  stopFollowing(): void {
    this.#stopListening?.();
    this.#stopListening = undefined;
    clearTimeout(this.#settleTimer);
  }

  #apply(choice: ThemeChoice): void {
    const awaitsDevice = choice === 'system' && !this.followsDevice && this.#device.impose !== undefined;
    this.stopFollowing();
    this.#device.impose?.(choice === 'system' ? undefined : choice);
    runInAction(() => (this.followsDevice = choice === 'system'));
    this.setName(choice === 'system' ? this.#device.current() : choice);
    setColorTheme(this.name);
    if (choice !== 'system') return;
    this.#stopListening = this.#device.onChange((scheme) => {
      if (awaitsDevice) return this.#apply('system');
      clearTimeout(this.#settleTimer);
      this.#settleTimer = setTimeout(() => this.setName(scheme), SETTLE_TIME);
    });
  }

  private setName(name: ThemeName | undefined): void {
    this.name = name ?? 'light';
  }
}
