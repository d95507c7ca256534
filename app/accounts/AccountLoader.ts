import { autorun, runInAction } from 'mobx';

import { ApiClient } from '../api/ApiClient';
import { logCatch } from '../core/errors/logError';
import { AuthNavigatorNodes, RootNavigatorNodes } from '../core/navigation/routes';
import { hasTexts, StoredValue } from '../core/storage';
import { authClient } from '../platform/backend/signIn/auth';
import type { AuthUser } from '../platform/backend/protocol';
import { announceOnline, scheduleProbe } from '../platform/backend/retry';
import type { AuthStore } from './AuthStore';
import * as records from './userRecords';

const { Onboarding, SetUsername, SignIn, SignUp } = AuthNavigatorNodes;
const { Domain } = RootNavigatorNodes;

const NO_MEMBER = { uid: '', username: '' };
const lastMember = new StoredValue('lastMember', () => NO_MEMBER, hasTexts('uid', 'username'));

/** Loads the signed-in user's account into the store and decides which screen comes next. */
export class AccountLoader {
  readonly #store: AuthStore;
  readonly #runningUpdates = new Map<string, Promise<void>>();
  #failures = 0;
  #stopWaiting = () => {};

  constructor(store: AuthStore) {
    this.#store = store;
    autorun(() => {
      const { uid, username, isAnonymous } = store;
      if (uid && username && !isAnonymous) lastMember.set({ uid, username });
    });
    authClient.watchEnd(() => lastMember.set(NO_MEMBER));
  }

  /** Opens the tabs for the member who used them last. `updateUser` then checks the session. */
  async enterAsBefore(): Promise<void> {
    const { uid, username } = lastMember.get();
    await authClient.restore();
    const isSignedIn = () => authClient.currentUser?.uid === uid;
    if (!isSignedIn()) return;
    await openCache(uid);
    if (!isSignedIn()) return;
    runInAction(() => {
      this.#store.setUser(authClient.currentUser);
      this.#store.setUsername(username);
      this.#store.setLoaded(true);
    });
  }

  forgetUser(): void {
    this.#store.reset();
    this.#store.setLoaded(true);
  }

  /**
   * Loads the account. If that fails, this rejects, and retries follow until the session ends. Calls for the
   * same user share one run, because two would give a new guest two names.
   */
  updateUser(user: AuthUser): Promise<void> {
    this.#stopWaiting();
    const running =
      this.#runningUpdates.get(user.uid) ??
      this.#loadAccount(user)
        .then(() => this.#onLoaded())
        .catch((error: unknown) => this.#onFailed(user, error))
        .finally(() => this.#runningUpdates.delete(user.uid));
    this.#runningUpdates.set(user.uid, running);
    return running;
  }

  #isInTabs(user: AuthUser | undefined): boolean {
    return this.#store.registrationCompleted && this.#store.uid === user?.uid;
  }

  #onLoaded(): void {
    const isBackOnline = this.#failures > 0;
    this.#failures = 0;
    if (isBackOnline) announceOnline();
  }

  #onFailed(user: AuthUser, error: unknown): void {
    const current = authClient.currentUser;
    // Another user has signed in meanwhile.
    if (current && current.uid !== user.uid) return;
    const { nextRoute } = this.#store;
    const inForm = nextRoute === SignIn || nextRoute === SignUp;
    if (!this.#isInTabs(current))
      runInAction(() => {
        this.forgetUser();
        // A user who has just filled in a form stays there. Guests haven't filled in any.
        if (current && inForm) this.#store.setNextRoute(nextRoute);
        else this.#store.setNextRoute(current || user.isAnonymous ? Onboarding : SignIn);
      });
    if (current) this.#stopWaiting = scheduleProbe(this.#failures++, () => this.#retry(user.uid));
    throw error;
  }

  #retry(uid: string): void {
    const user = authClient.currentUser;
    if (user?.uid === uid) this.updateUser(user).catch(() => {});
  }

  async #loadAccount(user: AuthUser): Promise<void> {
    const store = this.#store;
    const isInTabs = this.#isInTabs(user);
    // A signed-in user stays signed in offline. An expired token is renewed when it is needed.
    if (isInTabs && store.nextRoute === Domain) {
      store.setUser(authClient.currentUser);
      return store.setLoaded(true);
    }
    const token = await authClient.getIdToken();
    if (authClient.currentUser?.uid !== user.uid) return;
    // Another user has signed in in another browser tab, and must not get this one's name.
    if (!isInTabs && store.registrationCompleted) store.reset();
    store.setToken(token);
    store.setUser(authClient.currentUser);

    const hasLeft = () => store.uid !== user.uid;
    const [record] = await Promise.all([
      records.usernameByUid(user.uid),
      // Not again: the stored copy would bring back records that were deleted since.
      isInTabs || openCache(user.uid),
    ]);
    if (hasLeft()) return;
    const username =
      record.username ?? (user.isAnonymous ? await records.addAnonUserRecord(user) : undefined);
    if (username === undefined) await records.addUserRecord(user);
    if (hasLeft()) return;
    store.setUsername(username);
    store.setNextRoute(username === undefined ? SetUsername : Domain);
    store.setLoaded(true);
  }
}

/** Runs before the tabs open. Otherwise the first screens would be empty. */
async function openCache(uid: string): Promise<void> {
  await ApiClient.reserveCacheFor(uid);
  await ApiClient.persistCache().catch(logCatch('Restore cache'));
}
