import { ApiClient } from '../api/ApiClient';
import { CHANGE_USERNAME } from '../api/documents/users';
import { fromGraphQLError, KoviraError } from '../core/errors/KoviraError';
import { logCatch } from '../core/errors/logError';
import { RootNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { tr } from '../i18n/tr';
import { authClient } from '../platform/backend/signIn/auth';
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

/** Sets the first user name of an account, and later changes its name or email address. */
export class SetUsernameService {
  readonly #store: AuthStore;

  constructor(store = rootStore.auth) {
    this.#store = store;
  }

  async addUsername(username: string): Promise<void> {
    const uid = signedInUid();
    const hasLeft = () => this.#store.uid !== uid;
    // An earlier attempt may have set a name although its response was lost. Then this is a change of name.
    const earlier = (await usernameByUid(uid)).username ?? username;
    if (earlier === username) {
      await this.#claim(username, uid);
      await updateUserRecord(uid, { username });
      await waitUntilActive(uid);
    } else {
      await this.changeUsername(earlier, username);
    }
    if (hasLeft()) return;
    this.#store.setUsername(username);
    // A sign-in provider has already verified the address.
    if (!this.#store.emailVerified) void sendVerificationEmail();
    await ApiClient.persistCache().catch(logCatch('Restore cache'));
    if (!hasLeft()) this.#store.setNextRoute(RootNavigatorNodes.Domain);
  }

  /** Claims the new name first and releases the old one last, so that the account always has a name. */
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

  /** Finishes a change that was interrupted after updating the user's record and before the mutation. */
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
    // Before the record is updated: if that fails, the address has changed all the same.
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

// The response updates the cached user, and so every screen that shows the name.
async function renameOnServer(username: string): Promise<void> {
  try {
    await ApiClient.getInstance().mutate({ mutation: CHANGE_USERNAME, variables: { username } });
  } catch (error) {
    // The server may have changed the name although its response was lost.
    const user = await fetchCurrentUser('network-only').catch(() => undefined);
    if (user?.username !== username) throw fromGraphQLError(error);
  }
}
