import { makeObservable, observable } from 'mobx';

import type { SettingsStore } from '../core/stores/SettingsStore';

/** The app shows no ads yet: no ads kit starts, and what it would be told is only kept. */
export class AdStore {
  readonly settings: SettingsStore;
  appLovinInitialized = false;
  userEmail: string | undefined;
  userId: string | undefined;

  constructor(settings: SettingsStore) {
    this.settings = settings;
    makeObservable(this, { appLovinInitialized: observable });
  }

  setUserEmail(email: string): void {
    if (this.appLovinInitialized) this.userEmail = email;
  }

  setAppLovinUserId(id: string): void {
    this.userId = id;
  }
}
