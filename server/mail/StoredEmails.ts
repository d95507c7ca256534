import { SUPPORT_ADDRESS as DEFAULT_SUPPORT_ADDRESS } from '../../app/platform/backend/protocol.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';

export interface EmailContent {
  subject: string;
  text: string;
  language: string;
  linkLabel?: string | null;
  linkPath?: string | null;
}

export interface StoredEmail extends EmailContent {
  id: string;
  from: string;
  to: string;
  created: number;
}

// The app reads the same setting, so that both use one address.
export const SUPPORT_ADDRESS = process.env.EXPO_PUBLIC_SUPPORT_MAIL || DEFAULT_SUPPORT_ADDRESS;

const SENDER = `Kovira Support <${SUPPORT_ADDRESS}>`;

export const MAX_LISTED = 500;

/** Stores all emails instead of sending them. They can be read at /desk. */
export class StoredEmails {
  /** `startServer` makes this absolute once it knows the port. */
  deskAddress = '/desk';
  readonly #db: Database;
  readonly #clock: Clock;
  readonly #log: (line: string) => void;

  constructor(db: Database, clock: Clock, log: (line: string) => void) {
    this.#db = db;
    this.#clock = clock;
    this.#log = log;
  }

  /** `uid` is the account that caused the email. Returns the email's id. */
  add(uid: string, to: string, content: EmailContent): string {
    const id = newId();
    this.#db.insert('mails', {
      ...content,
      id,
      uid,
      sender: SENDER,
      receiver: to,
      created: this.#clock.now(),
    });
    this.#log(`New email to ${to} in the outbox. Read it at ${this.deskAddress}`);
    return id;
  }

  /**
   * Returns the latest emails, newest first. Each account has a share of the list, so that nobody can push other
   * users' emails out of it.
   */
  latest(): StoredEmail[] {
    return this.#db.all<StoredEmail>(
      `SELECT id, sender AS "from", receiver AS "to", subject, text, language, created, linkLabel, linkPath
       FROM mails WHERE rowid IN (
         SELECT rowid FROM mails
         ORDER BY row_number() OVER (PARTITION BY uid ORDER BY rowid DESC), rowid DESC LIMIT ${MAX_LISTED}
       ) ORDER BY rowid DESC`,
    );
  }
}
