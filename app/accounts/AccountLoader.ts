import { autorun, runInAction } from 'mobx';

import { ApiClient } from '../api/ApiClient';
import { logCatch } from '../core/errors/logError';
import { AuthNavigatorNodes, RootNavigatorNodes } from '../core/navigation/routes';
import { hasTexts, StoredValue } from '../core/storage';
import { authClient } from '../platform/backend/auth';
import type { AuthUser } from '../platform/backend/protocol';
import { announceOnline, scheduleProbe } from '../platform/backend/retry';
import type { AuthStore } from './AuthStore';
import * as records from './userRecords';

const { Onboarding, SetUsername, SignIn, SignUp } = AuthNavigatorNodes;
const { Domain } = RootNavigatorNodes;

const nobody = { uid: '', username: '' };
const lastMember = new StoredValue('lastMember', () => nobody, hasTexts('uid', 'username'));

/** Brings whoever is signed in at the server into the store, and decides where he must go. */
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
    authClient.watchEnd(() => lastMember.set(nobody));
  }

  /** Opens the tabs for the member who was in them last. Whether he may stay is for `updateUser` to find out. */
  async enterAsBefore(): Promise<void> {
    const { uid, username } = lastMember.get();
    await authClient.restore();
    const isHeld = () => authClient.currentUser?.uid === uid;
    if (!isHeld()) return;
    await openCache(uid);
    if (!isHeld()) return;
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
   * Fails when the account can't be loaded now. It is then tried again for as long as the session is kept.
   * Two runs for one new guest would give him two names, so they share one.
   */
  updateUser(user: AuthUser): Promise<void> {
    this.#stopWaiting();
    const running =
      this.#runningUpdates.get(user.uid) ??
      this.#loadAccount(user)
        .then(() => this.#onLoaded())
        .catch((error: unknown) => this.#giveUp(user, error))
        .finally(() => this.#runningUpdates.delete(user.uid));
    this.#runningUpdates.set(user.uid, running);
    return running;
  }

  #isIn(user: AuthUser | undefined): boolean {
    return this.#store.registrationCompleted && this.#store.uid === user?.uid;
  }

  #onLoaded(): void {
    const lineIsBack = this.#failures > 0;
    this.#failures = 0;
    if (lineIsBack) announceOnline();
  }

  #giveUp(user: AuthUser, error: unknown): void {
    const held = authClient.currentUser;
    // Somebody else has signed in meanwhile, and this failure is not his.
    if (held && held.uid !== user.uid) return;
    const { nextRoute } = this.#store;
    const inForm = nextRoute === SignIn || nextRoute === SignUp;
    if (!this.#isIn(held))
      runInAction(() => {
        this.forgetUser();
        // Whoever has just filled in a form stays there. A guest has nothing to type into one.
        if (held && inForm) this.#store.setNextRoute(nextRoute);
        else this.#store.setNextRoute(held || user.isAnonymous ? Onboarding : SignIn);
      });
    if (held) this.#stopWaiting = scheduleProbe(this.#failures++, () => this.#tryAgain(user.uid));
    throw error;
  }

  #tryAgain(uid: string): void {
    const user = authClient.currentUser;
    if (user?.uid === uid) this.updateUser(user).catch(() => {});
  }

  async #loadAccount(user: AuthUser): Promise<void> {
    const store = this.#store;
    const isIn = this.#isIn(user);
    // Whoever is in stays in, also without a line: a token that has run out is renewed when it is needed.
    if (isIn && store.nextRoute === Domain) {
      store.setUser(authClient.currentUser);
      return store.setLoaded(true);
    }
    const token = await authClient.getIdToken();
    if (authClient.currentUser?.uid !== user.uid) return;
    // Somebody else has signed in in another tab, and must not go by the name of this one's user.
    if (!isIn && store.registrationCompleted) store.reset();
    store.setToken(token);
    store.setUser(authClient.currentUser);

    const gone = () => store.uid !== user.uid;
    const [record] = await Promise.all([
      records.usernameByUid(user.uid),
      // Read back once more, the copy would bring back what has been deleted since.
      isIn || openCache(user.uid),
    ]);
    if (gone()) return;
    const username =
      record.username ?? (user.isAnonymous ? await records.addAnonUserRecord(user) : undefined);
    if (username === undefined) await records.addUserRecord(user);
    if (gone()) return;
    store.setUsername(username);
    store.setNextRoute(username === undefined ? SetUsername : Domain);
    store.setLoaded(true);
  }
}

/** Waited for before the tabs open, or the first screens would show empty. */
async function openCache(uid: string): Promise<void> {
  await ApiClient.reserveCacheFor(uid);
  await ApiClient.persistCache().catch(logCatch('Restore cache'));
}
