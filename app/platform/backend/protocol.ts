/**
 * What the app and the local server say to each other beside GraphQL. Bodies are JSON; whoever is
 * signed in sends `Authorization: Bearer <token>`.
 */

/** Only a missing, bad or expired token is answered with this status: renew it and ask once more. */
export const BAD_TOKEN_STATUS = 403;

/**
 * What a change tells beside its document, in the `extensions` of the GraphQL request: every server lets those pass, also
 * one that doesn't know them.
 */
export interface MutationExtensions {
  /**
   * The same in each try, so that a change whose answer was lost can be sent again without being made twice. Of all keys
   * `<id>/<press>` with one id, one is made: a text may have been changed before its next try.
   */
  idempotencyKey?: string;
  /** Of a fantasy squad's edit: the players who are sold with a boost. */
  boostIds?: string[];
  /** Of the same: the `lineUpKey` of the squad as the app knew it. If another device has changed it since, the edit is refused. */
  basedOn?: string;
}

/** ...and those of a question. */
export interface QueryExtensions {
  /** Asks which key that begins with this id was made. */
  findAccepted?: string;
}

/** The `extensions` of each answer. */
export interface ResponseExtensions {
  /** The server makes a change once for each key. */
  supportsIdempotency?: boolean;
  /** The key that was asked for, if one was made. */
  acceptedKey?: string;
}

/** A page of a list holds no more rows, whatever is asked for. */
export const MAX_PAGE_SIZE = 500;

export type ErrorCode =
  | 'auth/invalid-token'
  /** The refresh token counts no more: signed out, or password reset. */
  | 'auth/user-token-expired'
  /** ...and nor does the account: it was deleted. */
  | 'auth/account-gone'
  | 'auth/invalid-email'
  | 'auth/weak-password'
  | 'auth/wrong-password'
  | 'auth/user-not-found'
  | 'auth/email-already-in-use'
  /** The provider's ticket has expired, or is forged. */
  | 'auth/sign-in-expired'
  | 'auth/credential-already-in-use'
  | 'auth/account-exists-with-different-credential'
  | 'auth/operation-not-allowed'
  | 'auth/requires-recent-login'
  | 'permission-denied'
  | 'bad-request'
  | 'not-found'
  | 'too-large'
  /** The account's files fill what it may store. */
  | 'quota-exceeded'
  /** Another press for the same text was made. */
  | 'already-accepted'
  | 'no-person'
  | 'nothing-found'
  | 'unavailable';

/** The body of every answer outside 200-299. */
export interface ErrorBody {
  code: ErrorCode;
  message: string;
}

/** Why the graph refuses something, in the error's `extensions.code`. */
export type GraphQLErrorCode =
  'REFUSED' | 'ALREADY_ACCEPTED' | 'UNAVAILABLE' | 'GONE' | 'NOT_ENOUGH_COINS' | 'SQUAD_CHANGED';

// Accounts

export interface AuthUser {
  uid: string;
  email: string | null;
  emailVerified: boolean;
  isAnonymous: boolean;
}

export interface Session {
  user: AuthUser;
  token: string;
  /** Seconds for which `token` counts. */
  expiresIn: number;
  /** Kept on the device; it buys new tokens until the session ends. */
  refreshToken: string;
}

export const providers = ['google', 'facebook', 'apple'] as const;
export type Provider = (typeof providers)[number];

export type Credential =
  | { kind: 'email'; email: string; password: string }
  | { kind: 'username'; username: string; password: string }
  | { kind: 'provider'; provider: Provider; ticket: string };

/** The scheme under which a phone opens the app. */
export const APP_SCHEME = 'kovira';

/**
 * The page "choose a test account" that stands for a provider. With `returnTo` (an address of the
 * app's scheme) it ends by going to `<returnTo>?ticket=...`; without, it posts a `ProviderAnswer`
 * to the window that opened or frames it. Cancelling leaves the ticket out.
 */
export function providerPagePath(provider: Provider, returnTo?: string): string {
  return `/auth/choose/${provider}${returnTo ? `?returnTo=${encodeURIComponent(returnTo)}` : ''}`;
}

export interface ProviderAnswer {
  type: 'provider-answer';
  ticket?: string;
}

// Live records

export type RecordValue = string | number | boolean | null | RecordValue[] | { [key: string]: RecordValue };

// Push

export interface PushMessage {
  messageId: string;
  /** Android's channel is "general", if none is named. */
  notification?: { title: string; body: string; channelId?: 'chat' };
  data: Record<string, string>;
}

// Mail

export const SUPPORT_ADDRESS = 'support@kovira.example';

export type MailTemplate =
  | {
      name: 'issue';
      data: Record<'text' | 'username' | 'userId' | 'appVersion' | 'platform' | 'timestamp', string>;
    }
  | { name: 'issue_autoreply'; data: Record<'username' | 'number', string> };

// Short links

export interface LinkRequest {
  /** The long link. Its query names what to open. */
  link: string;
  title: string;
  description: string;
  imageUrl: string;
  campaign: string;
}

/** `GET /l/<code>` is a page that leads into the app with the long link's query. */
export const SHORT_LINK_PATH = '/l';

type Nothing = Record<string, never>;

/** The same key in each try: one mail is sent. */
interface Once {
  idempotencyKey?: string;
}

/** Every POST address, with what it takes and what it answers. */
export interface Calls {
  // These need no token.
  '/auth/anonymous': { request: Nothing; response: Session };
  '/auth/sign-up': { request: { email: string; password: string }; response: Session };
  '/auth/sign-in': { request: { credential: Credential }; response: Session };
  '/auth/refresh': { request: { refreshToken: string }; response: Session };
  '/auth/sign-out': { request: { refreshToken: string }; response: Nothing };
  '/auth/send-reset': { request: { email: string; language: string } & Once; response: Nothing };
  '/links/resolve': { request: { code: string }; response: { link: string } };
  '/ads/stock': { request: Nothing; response: HouseAdStock };

  /** Makes the caller's anonymous account a full one; answers a new session of the same user. */
  '/auth/link': { request: { credential: Credential }; response: Session };
  '/auth/reload': { request: Nothing; response: AuthUser };
  '/auth/change-email': { request: { email: string }; response: AuthUser };
  '/auth/send-verification': { request: { language: string } & Once; response: Nothing };

  /** Paths are `users/<uid>`, `users/<uid>/<field>` and `usernames/<name>`. Nothing stored is null. */
  '/records/read': { request: { path: string }; response: { value: RecordValue } };
  '/records/write': { request: { path: string; value: RecordValue }; response: Nothing };
  '/records/merge': { request: { path: string; value: Record<string, RecordValue> }; response: Nothing };
  /** Removing `users/<uid>` deletes the account with all it owns and ends its sessions. */
  '/records/remove': { request: { path: string }; response: Nothing };
  /** One step of a transaction: writes only if `expected` is stored, and answers what is stored now. */
  '/records/swap': {
    request: { path: string; expected: RecordValue; value: RecordValue };
    response: { committed: boolean; value: RecordValue };
  };

  '/links/create': { request: LinkRequest; response: { url: string } };
  /** The server sets the sender. An `issue` goes to its support address, the rest only to the caller's own. */
  '/mail': { request: { to: string; template: MailTemplate } & Once; response: { id: string } };
}

// Ads

export interface HouseAd {
  title: string;
  tagline: string;
  /** The text of its button. */
  action: string;
  /** The page of the web site that it leads to. */
  page: string;
  /** For a row of a feed, and for the whole screen. */
  pictures: { wide: string; tall: string };
  /** Of the wide picture. */
  aspectRatio: number;
}

export interface HouseAdStock {
  ads: HouseAd[];
  /** How long after a full-screen ad no other is loaded. */
  restSeconds: number;
}

// Files

export type Bucket = 'main' | 'posts';

/**
 * PUT the bytes here to get an `UploadResponse`; GET needs no token. `path` starts with "/", or is the list
 * of its names: a name in a list stays one name, whatever a user typed into it.
 */
export function filePath(bucket: Bucket, path: string | readonly string[]): string {
  const names = typeof path === 'string' ? path.split('/').slice(1) : path;
  return `/files/${bucket}/${names.map(encodeURIComponent).join('/')}`;
}

export interface UploadResponse {
  url: string;
}

// Remote settings

/** GET answers the keys that the server's settings file holds; the app keeps its default for the others. */
export const SETTINGS_PATH = '/settings';

// The web socket for pushes and for listening to records

export const LIVE_PATH = '/live';

/** The socket is closed with this code when its token is bad or expired: renew it and connect again. */
export const BAD_TOKEN_CLOSE_CODE = 4403;

/** The server is not silent for longer, in milliseconds: else the line is dead. */
export const HEARTBEAT_INTERVAL = 15_000;

/** `hello` comes first; the rest may follow at once. From `ready` on, the user's pushes arrive. */
export type LiveRequest =
  | { type: 'hello'; token: string }
  | { type: 'listen'; id: number; path: string }
  | { type: 'stop'; id: number };

/** A `listen` is answered with the present value and then with each change. */
export type LiveEvent =
  | { type: 'ready' }
  | { type: 'ping' }
  | { type: 'value'; id: number; value: RecordValue }
  | ({ type: 'refused'; id: number } & ErrorBody)
  | { type: 'push'; message: PushMessage };
