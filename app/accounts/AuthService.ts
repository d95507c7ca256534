import { runInAction } from 'mobx';

import { ApiClient } from '../api/ApiClient';
import { FB } from '../api/FB';
import { logUserDeleteAccount, logUserSignedOut } from '../core/analytics';
import { showError } from '../core/errors/flashMessages';
import { logCatch, logError } from '../core/errors/logError';
import { AuthNavigatorNodes, RootNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { getWaitingForVerification, setWaitingForVerification } from '../core/storage';
import { wait } from '../core/timers';
import { locale, tr } from '../i18n/tr';
import { authClient } from '../platform/backend/auth';
import type { AuthUser, Credential, Provider } from '../platform/backend/protocol';
import { providerSignIn } from '../platform/backend/providerSignIn';
import { push } from '../platform/backend/push';
import { hasCode } from '../platform/backend/serverCall';
import { appState, type AppStateStatus } from '../platform/device/appState';
import { network } from '../platform/device/network';
import { credentialFor, routeAfterFailedLoad } from './accountRules';
import { onAuthError } from './authErrors';
import type { AuthStore } from './AuthStore';
import * as records from './userRecords';
import { sendVerificationEmail } from './verificationEmail';

const OFFLINE_NOTICE_DELAY = 5000;
const TOKEN_REMOVAL_TIME_LIMIT = 3000;

/**
 * Signs users in and out, and decides after every change where the user must go. It never navigates:
 * it writes the account store, which the screens follow. Every sign-in settles once that is done.
 */
export class AuthService {
  private static instance: AuthService | undefined;

  static getInstance(): AuthService {
    return (AuthService.instance ??= new AuthService(rootStore.auth));
  }

  readonly #store: AuthStore;
  readonly #runningUpdates = new Map<string, Promise<void>>();

  constructor(store: AuthStore) {
    this.#store = store;
  }

  async autoLogin(): Promise<void> {
    if (!(await network.isConnected())) {
      this.#forgetUser();
      const notice = 'No internet connection. Please check your network settings.';
      setTimeout(() => showError('Error', notice), OFFLINE_NOTICE_DELAY);
    }
    appState.onChange((state) => this.#checkVerification(state));
    // Records and uploads renew the token too, and GraphQL should not go on with the old one.
    authClient.watchRenewals((token) => {
      if (this.#store.uid === authClient.currentUser?.uid) this.#store.setToken(token);
    });
    await authClient.watchUser((user) => void this.#onAuthStateChanged(user));
  }

  /** Goes on with the user whom the device still holds, so that a start without network costs nobody his account. */
  async signInAnonymously(): Promise<void> {
    await authClient.restore();
    const held = authClient.currentUser;
    const goesOn = held && (held.isAnonymous || (await records.usernameByUid(held.uid)).username !== null);
    await this.#updateUser(goesOn ? held : await authClient.signInAnonymously());
  }

  signIn(login: string, password: string): Promise<void> {
    return this.#enter(() => authClient.signIn(credentialFor(login, password)));
  }

  signUp(email: string, password: string): Promise<void> {
    return this.#enter(() =>
      authClient.currentUser?.isAnonymous
        ? this.#upgradeGuest({ kind: 'email', email, password })
        : authClient.signUp(email, password),
    );
  }

  signInGoogle = () => this.#signInWith('google');
  signInFacebook = () => this.#signInWith('facebook');
  signInApple = () => this.#signInWith('apple');

  resetPassword(email: string): Promise<void> {
    return authClient.sendPasswordResetEmail(email.trim(), locale);
  }

  /** Answers the empty text when the server gives no new token. */
  async refreshToken(): Promise<string> {
    if (!this.#store.authorized) throw new Error('Nobody is signed in');
    return authClient.getIdToken(true).catch((error: unknown) => {
      logError('Unable to refresh token', error);
      return '';
    });
  }

  async signOut(): Promise<void> {
    logUserSignedOut();
    await this.#removePushToken().catch(logCatch('Unable to delete FCM Token:'));
    await this.#leave();
  }

  /** With the record the server deletes the account and all it owns. */
  async deleteAccount(): Promise<void> {
    const { uid, username } = this.#store;
    if (uid === undefined) return;
    logUserDeleteAccount(username);
    await records.removeUserRecord(uid);
    logUserSignedOut();
    await this.#leave();
  }

  async #leave(): Promise<void> {
    await authClient.signOut();
    FB.reset();
  }

  async #removePushToken(): Promise<void> {
    const { uid, fcmToken } = this.#store;
    if (uid === undefined) return;
    // An earlier run may have stored the token that this one has not asked for yet.
    const removal = records.removeFcmToken(fcmToken ?? (await push.getToken()), uid);
    const tooLate = wait(TOKEN_REMOVAL_TIME_LIMIT).then(() => Promise.reject(new Error('No answer in time')));
    await Promise.race([removal, tooLate]);
  }

  #enter(signIn: () => Promise<AuthUser>): Promise<void> {
    return signIn()
      .then((user) => this.#updateUser(user))
      .catch(onAuthError);
  }

  #signInWith(provider: Provider): Promise<void> {
    return this.#enter(async () => {
      const ticket = await providerSignIn.askForTicket(provider);
      if (ticket === undefined) throw new Error(`The ${provider} dialog was closed`);
      const credential: Credential = { kind: 'provider', provider, ticket };
      if (!authClient.currentUser?.isAnonymous) return authClient.signIn(credential);
      return this.#upgradeGuest(credential).catch((error: unknown) => {
        if (!hasCode(error, 'auth/credential-already-in-use')) throw error;
        return authClient.signIn(credential);
      });
    });
  }

  /** The account keeps its id, its user name and all it owns. */
  async #upgradeGuest(credential: Credential): Promise<AuthUser> {
    const user = await authClient.link(credential);
    this.#store.setToken(await authClient.getIdToken());
    this.#store.setUser(user);
    void this.#store.setUserRegistered();
    if (credential.kind === 'email') void sendVerificationEmail();
    await records.updateAnon(user);
    return user;
  }

  async #onAuthStateChanged(user: AuthUser | undefined): Promise<void> {
    if (!user) return this.#forgetUser();
    try {
      await this.#updateUser(user);
    } catch (error) {
      logError('Update user:', error);
      return showError(tr('error'), tr('errors.tryAgain'));
    }
    // The link in the e-mail may have been opened while the app was closed.
    if (this.#store.userType === 'unverified') await this.#checkVerification(appState.current());
  }

  #forgetUser(): void {
    this.#store.reset();
    this.#store.setLoaded(true);
  }

  /** Two runs for one new guest would give him two names, so they share one. */
  #updateUser(user: AuthUser): Promise<void> {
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
      this.#forgetUser();
      this.#store.setNextRoute(route);
    });
    throw error;
  }

  async #loadAccount(user: AuthUser): Promise<void> {
    const store = this.#store;
    const token = await authClient.getIdToken();
    if (authClient.currentUser?.uid !== user.uid) return;
    store.setToken(token);
    if (store.uid === user.uid && store.username !== undefined) return store.setLoaded(true);

    store.setUser(user);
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

  async #checkVerification(state: AppStateStatus): Promise<void> {
    const store = this.#store;
    if (state !== 'active' || !store.authorized || store.userType !== 'unverified') return;
    if (!(await getWaitingForVerification())) return;
    try {
      const user = await authClient.reload();
      if (store.uid !== user.uid) return;
      store.setUser(user);
      if (user.emailVerified) {
        void records.updateEmailVerified(user.uid);
        void store.setUserEmailVerified(true);
      }
      await setWaitingForVerification(!user.emailVerified);
    } catch (error) {
      logError('Error waiting for verification', error);
    }
  }
}
