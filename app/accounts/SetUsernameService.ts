import { ApiClient } from '../api/ApiClient';
import { CHANGE_USERNAME } from '../api/documents/users';
import { fromGraphQLError, KoviraError } from '../core/errors/KoviraError';
import { logCatch } from '../core/errors/logError';
import { RootNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { tr } from '../i18n/tr';
import { authClient } from '../platform/backend/auth';
import { fetchCurrentUser } from './accountRequests';
import { CODE_USERNAME_IN_USE } from './authErrors';
import type { AuthStore } from './AuthStore';
import {
  claimUsername,
  releaseUsername,
  updateUserRecord,
  usernameByUid,
  waitUntilActive,
} from './userRecords';
import { UsernameValidator } from './validators';
import { sendVerificationEmail } from './verificationEmail';

function signedInUid(): string {
  const uid = authClient.currentUser?.uid;
  if (uid === undefined) throw new Error('No user');
  return uid;
}

/** Gives an account its first user name, and changes its name or its e-mail address later. */
export class SetUsernameService {
  readonly #store: AuthStore;

  constructor(store = rootStore.auth) {
    this.#store = store;
  }

  async addUsername(username: string): Promise<void> {
    const uid = signedInUid();
    const gone = () => this.#store.uid !== uid;
    // A try whose answer was lost has made the user all the same, and only a change gives him another name.
    const earlier = (await usernameByUid(uid)).username ?? username;
    if (earlier === username) {
      await this.#claim(username, uid);
      await updateUserRecord(uid, { username });
      await waitUntilActive(uid);
    } else {
      await this.changeUsername(earlier, username);
    }
    if (gone()) return;
    this.#store.setUsername(username);
    // A provider has vouched for the address already.
    if (!this.#store.emailVerified) void sendVerificationEmail();
    await ApiClient.persistCache().catch(logCatch('Restore cache'));
    if (!gone()) this.#store.setNextRoute(RootNavigatorNodes.Domain);
  }

  /** The new name is claimed first and the old one freed last, so the account is never without one. */
  async changeUsername(oldName: string, newName: string): Promise<void> {
    const uid = signedInUid();
    const show = (name: string) => this.#store.uid === uid && this.#store.setUsername(name);
    await this.#claim(newName, uid);
    try {
      await updateUserRecord(uid, { username: newName });
      show(newName);
      await renameOnServer(newName);
    } catch (error) {
      show(oldName);
      await updateUserRecord(uid, { username: oldName })
        .then(() => this.removeUsername(newName))
        .catch(logCatch('Undo username change'));
      throw error;
    }
    await this.removeUsername(oldName).catch(logCatch('Release old username'));
  }

  /** A change that was cut off leaves the user with one name in his record and another for everybody else. */
  async resumeChange(): Promise<void> {
    const { username } = this.#store;
    const publicName = (await fetchCurrentUser())?.username;
    if (!username || !publicName || publicName === username || this.#store.username !== username) return;
    await this.changeUsername(publicName, username);
  }

  removeUsername(name: string): Promise<void> {
    return releaseUsername(name);
  }

  async changeEmail(address: string): Promise<void> {
    const uid = signedInUid();
    const user = await authClient.changeEmail(address.trim());
    if (this.#store.uid !== uid) throw new Error('No user');
    this.#store.setUser(user);
    void this.#store.setUserEmailVerified(false);
    // The address has changed whatever becomes of its copy in the record, so it must be verifiable.
    void sendVerificationEmail();
    await updateUserRecord(uid, { email: user.email });
  }

  makeUsernameInUseError(): KoviraError {
    return new KoviraError('auth', tr('usernameInUse'), CODE_USERNAME_IN_USE);
  }

  async #claim(name: string, uid: string): Promise<void> {
    if (!UsernameValidator(name))
      throw new KoviraError('auth', tr('errors.tryAgain'), 'auth/invalid-username');
    if (!(await claimUsername(name, uid))) throw this.makeUsernameInUseError();
  }
}

// The answer is the user's own record, so every screen that shows it follows by itself.
async function renameOnServer(username: string): Promise<void> {
  try {
    await ApiClient.getInstance().mutate({ mutation: CHANGE_USERNAME, variables: { username } });
  } catch (error) {
    // Only the answer may have been lost.
    const user = await fetchCurrentUser('network-only').catch(() => undefined);
    if (user?.username !== username) throw fromGraphQLError(error);
  }
}
