import { runInAction } from 'mobx';

import { ApiClient } from '../api/ApiClient';
import { logCatch } from '../core/errors/logError';
import { AuthNavigatorNodes, RootNavigatorNodes } from '../core/navigation/routes';
import { authClient } from '../platform/backend/auth';
import type { AuthUser } from '../platform/backend/protocol';
import { routeAfterFailedLoad } from './accountRules';
import type { AuthStore } from './AuthStore';
import * as records from './userRecords';

/** Brings whoever is signed in at the server into the store, and decides where he must go. */
export class AccountLoader {
  readonly #store: AuthStore;
  readonly #runningUpdates = new Map<string, Promise<void>>();

  constructor(store: AuthStore) {
    this.#store = store;
  }

  forgetUser(): void {
    this.#store.reset();
    this.#store.setLoaded(true);
  }

  /** Two runs for one new guest would give him two names, so they share one. */
  updateUser(user: AuthUser): Promise<void> {
    const running =
      this.#runningUpdates.get(user.uid) ??
      this.#loadAccount(user)
        .catch((error: unknown) => this.#giveUp(user, error))
        .finally(() => this.#runningUpdates.delete(user.uid));
    this.#runningUpdates.set(user.uid, running);
    return running;
  }

  #giveUp(user: AuthUser, error: unknown): void {
    const held = authClient.currentUser;
    // Somebody else has signed in meanwhile, and this failure is not his.
    if (held && held.uid !== user.uid) return;
    const route = routeAfterFailedLoad(user, { inStore: this.#store.authorized, sessionKept: !!held });
    runInAction(() => {
      this.forgetUser();
      this.#store.setNextRoute(route);
    });
    throw error;
  }

  async #loadAccount(user: AuthUser): Promise<void> {
    const store = this.#store;
    const token = await authClient.getIdToken();
    if (authClient.currentUser?.uid !== user.uid) return;
    // Somebody else has signed in in another tab, and must not go by the name of this one's user.
    if (store.registrationCompleted && store.uid !== user.uid) store.reset();
    store.setToken(token);
    store.setUser(authClient.currentUser);
    if (store.registrationCompleted) return store.setLoaded(true);

    const gone = () => store.uid !== user.uid;
    const [record] = await Promise.all([
      records.usernameByUid(user.uid),
      ApiClient.reserveCacheFor(user.uid),
    ]);
    if (gone()) return;
    const username =
      record.username ?? (user.isAnonymous ? await records.addAnonUserRecord(user) : undefined);
    if (username === undefined) {
      await records.addUserRecord(user);
    } else if (!gone()) {
      store.setUsername(username);
      // Waited for, or the first screens would show empty.
      await ApiClient.persistCache().catch(logCatch('Restore cache'));
    }
    if (gone()) return;
    store.setNextRoute(username === undefined ? AuthNavigatorNodes.SetUsername : RootNavigatorNodes.Domain);
    store.setLoaded(true);
  }
}
