import { newUuid } from '../../device/uuid';
import { Listeners, type Unsubscribe } from '../../Listeners';
import { secureStorage } from '../../storage/secureStorage';
import { crashLog } from '../../tracking/crashLog';
import type { AuthUser, Calls, Credential, Session } from '../protocol';
import { BackendError, endsSession, hasCode, serverCall } from '../serverCall';
import { setSession } from './session';

const STORAGE_KEY = 'session';

/** A token this close to its end might expire on the way to the server. */
const EXPIRY_MARGIN = 60_000;

interface KeptSession extends Omit<Session, 'expiresIn'> {
  expiresAt: number;
}

const expiryOf = (session: Session) => Date.now() + session.expiresIn * 1000;

/** A session that can't be read counts as none. */
async function readKeptSession(): Promise<KeptSession | undefined> {
  try {
    const kept: KeptSession | null = JSON.parse((await secureStorage.getItem(STORAGE_KEY)) ?? 'null');
    return kept?.user.uid ? kept : undefined;
  } catch (error) {
    crashLog.record('Read session', error);
    return undefined;
  }
}

interface SessionEnd {
  user: AuthUser;
  /** The server's word, if that was the reason, not the user's wish. */
  refusal?: BackendError;
  /** Nobody signs in to a guest's or a deleted account again. */
  canReturn: boolean;
}

interface Leaving {
  refusal?: BackendError;
  /** The account. */
  isDeleted?: boolean;
}

/** Who is signed in at the account server. The session lasts over restarts. */
class AuthClient {
  #session: KeptSession | undefined;
  #restoring: Promise<void> | undefined;
  readonly #userListeners = new Listeners<AuthUser | undefined>();
  readonly #tokenListeners = new Listeners<string>();
  readonly #endListeners = new Listeners<SessionEnd>();
  readonly #guestLeftListeners = new Listeners<string>();

  /** A new object after every change, so that observers notice. */
  get currentUser(): AuthUser | undefined {
    return this.#session?.user;
  }

  /** Reports the kept user, or nobody, and from then on every sign-in and sign-out. */
  async watchUser(listener: (user: AuthUser | undefined) => void): Promise<void> {
    await this.restore();
    this.#userListeners.add(listener);
    listener(this.currentUser);
  }

  watchRenewals(listener: (token: string) => void): void {
    this.#tokenListeners.add(listener);
  }

  /** Hears when this device leaves an account, but not when another one takes its place. */
  watchEnd(listener: (end: SessionEnd) => void): Unsubscribe {
    return this.#endListeners.add(listener);
  }

  /** Hears the id of a guest who has signed in to another account, before that account is loaded. */
  watchGuestLeft(listener: (guestId: string) => void): Unsubscribe {
    return this.#guestLeftListeners.add(listener);
  }

  /** Settles once `currentUser` can be trusted. */
  restore(): Promise<void> {
    return (this.#restoring ??= readKeptSession().then((kept) => {
      this.#session ??= kept;
      secureStorage.onChangeElsewhere(STORAGE_KEY, () => void this.#followOtherTab());
    }));
  }

  async signInAnonymously(): Promise<AuthUser> {
    return this.#begin(await serverCall('/auth/anonymous', {}));
  }

  async signUp(email: string, password: string): Promise<AuthUser> {
    return this.#begin(await serverCall('/auth/sign-up', { email, password }));
  }

  async signIn(credential: Credential): Promise<AuthUser> {
    return this.#begin(await serverCall('/auth/sign-in', { credential }));
  }

  /** Makes the anonymous user a full one. It is no sign-in, so it is not reported. */
  async link(credential: Credential): Promise<AuthUser> {
    const session = await this.call('/auth/link', { credential });
    await this.#keep({ ...session, expiresAt: expiryOf(session) });
    return session.user;
  }

  /** Works without a network: the server is told only so that a copied session dies too. */
  async signOut({ refusal, isDeleted = hasCode(refusal, 'auth/account-gone') }: Leaving = {}): Promise<void> {
    const session = this.#session;
    if (!session) return;
    if (!refusal) serverCall('/auth/sign-out', { refreshToken: session.refreshToken }).catch(() => {});
    await this.#keep(undefined);
    const { user } = session;
    this.#endListeners.emit({ user, refusal, canReturn: !user.isAnonymous && !isDeleted });
    this.#userListeners.emit(this.currentUser);
  }

  reload(): Promise<AuthUser> {
    return this.#keepUser(this.call('/auth/reload', {}));
  }

  changeEmail(email: string): Promise<AuthUser> {
    return this.#keepUser(this.call('/auth/change-email', { email }));
  }

  async sendVerificationEmail(language: string): Promise<void> {
    await this.call('/auth/send-verification', { language, idempotencyKey: newUuid() });
  }

  async sendPasswordResetEmail(email: string, language: string): Promise<void> {
    await serverCall('/auth/send-reset', { email, language, idempotencyKey: newUuid() });
  }

  async getIdToken(forceRefresh = false): Promise<string> {
    const session = this.#session;
    if (!session) throw new BackendError('auth/user-token-expired', 'Nobody is signed in.');
    if (!forceRefresh && Date.now() < session.expiresAt - EXPIRY_MARGIN) return session.token;
    return this.#renew(session.refreshToken);
  }

  /** A request as the signed-in user. A refused token is renewed once. */
  async call<Path extends keyof Calls>(
    path: Path,
    body: Calls[Path]['request'],
  ): Promise<Calls[Path]['response']> {
    const session = this.#session;
    try {
      return await serverCall(path, body, await this.getIdToken());
    } catch (error) {
      if (!hasCode(error, 'auth/invalid-token') || !session) throw error;
      // Also if he is signed out by now: then the server tells why.
      return serverCall(path, body, await this.#renew(session.refreshToken));
    }
  }

  async #renew(refreshToken: string): Promise<string> {
    const current = () => (this.#session?.refreshToken === refreshToken ? this.#session : undefined);
    try {
      const renewed = await serverCall('/auth/refresh', { refreshToken });
      const session = current();
      if (session) {
        void this.#keep({ ...session, token: renewed.token, expiresAt: expiryOf(renewed) });
        this.#tokenListeners.emit(renewed.token);
      }
      return renewed.token;
    } catch (error) {
      // Only the server's own word ends a session; a lost connection must not.
      if (endsSession(error) && current()) await this.signOut({ refusal: error });
      throw error;
    }
  }

  async #begin(session: Session): Promise<AuthUser> {
    const before = this.currentUser;
    await this.#keep({ ...session, expiresAt: expiryOf(session) });
    if (before?.isAnonymous) this.#guestLeftListeners.emit(before.uid);
    this.#userListeners.emit(this.currentUser);
    return session.user;
  }

  /** A tab that went on with its old session would overwrite or delete the new one, and a guest with it. */
  async #followOtherTab(): Promise<void> {
    const before = JSON.stringify(this.currentUser);
    this.#session = await readKeptSession();
    if (JSON.stringify(this.currentUser) !== before) this.#userListeners.emit(this.currentUser);
  }

  /** An answer to an earlier session is dropped: it would turn a guest who has just signed up back into one. */
  async #keepUser(answer: Promise<AuthUser>): Promise<AuthUser> {
    const asking = this.#session?.refreshToken;
    const user = await answer;
    if (this.#session && this.#session.refreshToken === asking) await this.#keep({ ...this.#session, user });
    return user;
  }

  async #keep(session: KeptSession | undefined): Promise<void> {
    this.#session = session;
    try {
      if (session) await secureStorage.setItem(STORAGE_KEY, JSON.stringify(session));
      else await secureStorage.removeItem(STORAGE_KEY);
    } catch (error) {
      // With a full disk the session still lasts for this run.
      crashLog.record('Keep session', error);
    }
  }
}

export const authClient = new AuthClient();

setSession({
  userId: () => authClient.currentUser?.uid,
  idToken: async (forceRefresh) => authClient.currentUser && authClient.getIdToken(forceRefresh),
});
