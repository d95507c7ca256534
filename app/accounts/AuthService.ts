import { when } from 'mobx';

import { FB } from '../api/FB';
import { logUserDeleteAccount, logUserSignedOut } from '../core/analytics';
import { showError, showInfo } from '../core/errors/flashMessages';
import { logCatch, logError } from '../core/errors/logError';
import { AuthNavigatorNodes, RootNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { wait } from '../core/timers';
import { locale } from '../i18n/locale';
import { tr } from '../i18n/tr';
import { authClient } from '../platform/backend/auth';
import type { AuthUser, Credential, Provider } from '../platform/backend/protocol';
import { providerSignIn } from '../platform/backend/providerSignIn';
import { push } from '../platform/backend/push';
import { announceOnline, scheduleProbe } from '../platform/backend/retry';
import { endsSession, hasCode, NO_ANSWER } from '../platform/backend/serverCall';
import { appState } from '../platform/device/appState';
import { network } from '../platform/device/network';
import { AccountLoader } from './AccountLoader';
import { credentialFor } from './accountRules';
import { onAuthError } from './authErrors';
import type { AuthStore } from './AuthStore';
import { SetUsernameService } from './SetUsernameService';
import * as records from './userRecords';
import { refreshAccount, sendVerificationEmail } from './verificationEmail';

const OFFLINE_NOTICE_DELAY = 5000;
const TOKEN_REMOVAL_TIME_LIMIT = 3000;

/**
 * Signs users in and out. It never navigates: it writes the account store, which the screens follow.
 * A sign-in settles only once the account is loaded, so that its screen learns of every failure.
 */
export class AuthService {
  private static instance: AuthService | undefined;

  static getInstance(): AuthService {
    return (AuthService.instance ??= new AuthService(rootStore.auth));
  }

  readonly #store: AuthStore;
  readonly #loader: AccountLoader;
  #newGuest: Promise<AuthUser> | undefined;

  constructor(store: AuthStore) {
    this.#store = store;
    this.#loader = new AccountLoader(store);
  }

  async autoLogin(): Promise<void> {
    appState.onChange((state) => state === 'active' && refreshAccount(this.#store));
    // Records and uploads renew the token too, and GraphQL should not go on with the old one.
    authClient.watchRenewals((token) => {
      if (this.#store.uid === authClient.currentUser?.uid) this.#store.setToken(token);
    });
    authClient.watchEnd(({ user, refusal }) => {
      if (!refusal || user.isAnonymous) return;
      showInfo(tr(hasCode(refusal, 'auth/account-gone') ? 'errors.accountGone' : 'errors.sessionEnded'));
    });
    await this.#loader.enterAsBefore();
    if (!(await network.isConnected())) {
      if (!this.#store.registrationCompleted) this.#loader.forgetUser();
      const notice = 'No internet connection. Please check your network settings.';
      const tell = async () => (await network.isConnected()) || showError('Error', notice);
      setTimeout(tell, OFFLINE_NOTICE_DELAY);
    }
    const kept = authClient.currentUser?.uid;
    // Also if his account can be loaded only later.
    when(
      () => this.#store.uid === kept && this.#store.nextRoute === RootNavigatorNodes.Domain,
      () => void this.#resume().catch(logCatch('Resume last run')),
    );
    await authClient.watchUser((user) => this.#onAuthStateChanged(user));
  }

  /** Makes a newcomer a guest as soon as the server can be reached. Whom the device still holds goes on. */
  async startByItself(attempt = 0): Promise<void> {
    await authClient.restore();
    if (this.#store.nextRoute !== AuthNavigatorNodes.Onboarding) return;
    const tryAgain = (error: unknown) => {
      scheduleProbe(attempt, () => this.startByItself(attempt + 1).catch(() => {}));
      throw error;
    };
    const user = authClient.currentUser ?? (await this.#becomeGuest().catch(tryAgain));
    if (attempt > 0) announceOnline();
    await this.#loader.updateUser(user);
  }

  /** Goes on with the user whom the device still holds, so that a start without network costs nobody his account. */
  async signInAnonymously(): Promise<void> {
    await authClient.restore();
    const held = authClient.currentUser;
    const goesOn = held && (held.isAnonymous || (await records.usernameByUid(held.uid)).username !== null);
    await this.#loader.updateUser(goesOn ? held : await this.#becomeGuest());
  }

  /** Leaves the forms for the tabs. A guest who came from there keeps his account. */
  async skipLogin(): Promise<void> {
    this.#store.cancelLogin();
    if (!this.#store.registrationCompleted) await this.signInAnonymously();
  }

  signIn(login: string, password: string): Promise<void> {
    return this.#enter(() => authClient.signIn(credentialFor(login, password)));
  }

  signUp(email: string, password: string): Promise<void> {
    return this.#enter(() =>
      authClient.currentUser?.isAnonymous
        ? this.#upgradeGuest({ kind: 'email', email, password })
        : this.#makeAccount(email, password),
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
    await records.removeUserRecord(uid).catch((error: unknown) => {
      // An earlier try has done it, and only its answer was lost.
      if (!hasCode(error, 'auth/account-gone')) throw error;
    });
    logUserSignedOut();
    await this.#leave(true);
  }

  async #leave(isDeleted?: boolean): Promise<void> {
    await authClient.signOut({ isDeleted });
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

  /** A press while the app tries by itself would make a second guest. */
  #becomeGuest(): Promise<AuthUser> {
    return (this.#newGuest ??= authClient.signInAnonymously().finally(() => (this.#newGuest = undefined)));
  }

  #enter(signIn: () => Promise<AuthUser>): Promise<void> {
    return signIn()
      .then((user) => this.#loader.updateUser(user))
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

  /** A try whose answer was lost has made the account all the same. Then he only has to sign in to it. */
  #makeAccount(email: string, password: string): Promise<AuthUser> {
    return authClient.signUp(email, password).catch((failure: unknown) => {
      if (!hasCode(failure, NO_ANSWER) && !hasCode(failure, 'auth/email-already-in-use')) throw failure;
      return authClient.signIn({ kind: 'email', email, password }).catch(() => Promise.reject(failure));
    });
  }

  /** The account keeps its id, its user name and all it owns. */
  async #upgradeGuest(credential: Credential): Promise<AuthUser> {
    const linked = authClient.link(credential).catch(async (failure: unknown) => {
      // Here too an answer may have been lost.
      const user = await authClient.reload().catch(() => undefined);
      if (!user || user.isAnonymous) throw failure;
      return user;
    });
    return this.#finishUpgrade(await linked);
  }

  /** The last run may have ended in the middle of a guest's sign-up or a member's change of name. */
  async #resume(): Promise<void> {
    if (!this.#store.isAnonymous) {
      await refreshAccount(this.#store);
      return new SetUsernameService(this.#store).resumeChange();
    }
    const user = await authClient.reload();
    if (!user.isAnonymous && this.#store.isAnonymous && this.#store.uid === user.uid)
      await this.#finishUpgrade(user);
  }

  async #finishUpgrade(user: AuthUser): Promise<AuthUser> {
    this.#store.setToken(await authClient.getIdToken());
    this.#store.setUser(user);
    void this.#store.setUserRegistered();
    if (!user.emailVerified) void sendVerificationEmail();
    await records.updateAnon(user);
    return user;
  }

  async #onAuthStateChanged(user: AuthUser | undefined): Promise<void> {
    if (!user) return this.#loader.forgetUser();
    try {
      await this.#loader.updateUser(user);
    } catch (error) {
      logError('Update user:', error);
      if (!endsSession(error) && !this.#store.registrationCompleted)
        showError(tr('error'), tr('errors.tryAgain'));
    }
  }
}
