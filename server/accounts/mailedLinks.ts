import type { AuthUser } from '../../app/platform/backend/protocol.ts';
import { HOUR } from '../base/durations.ts';
import { accountEmail, type Purpose } from '../mail/accountEmails.ts';
import type { Services } from '../Services.ts';
import { fingerprint, hashPassword, newSecret } from './secrets.ts';

const lifetimes: Record<Purpose, number> = { verify: 72 * HOUR, reset: HOUR };

export type Addressee = Pick<AuthUser, 'uid'> & { email: string };

export function mailLink(
  services: Services,
  purpose: Purpose,
  { uid, email }: Addressee,
  language: string,
): void {
  const code = newSecret();
  services.db.run(
    'INSERT INTO mail_codes (hash, purpose, uid, email, expires) VALUES (:hash, :purpose, :uid, :email, :expires)',
    { hash: fingerprint(code), purpose, uid, email, expires: services.clock.now() + lifetimes[purpose] },
  );
  services.emails.add(uid, email, {
    ...accountEmail(purpose, language),
    linkPath: `/auth/${purpose}?code=${code}`,
  });
}

/**
 * Returns the account to which the code was sent, if the code is valid and the account still has that
 * address.
 */
export function addresseeOf({ db, clock }: Services, purpose: Purpose, code: string): Addressee | undefined {
  return db.get(
    `SELECT uid, accounts.email FROM mail_codes
     JOIN accounts ON accounts.id = uid AND accounts.email = mail_codes.email
     WHERE hash = :hash AND purpose = :purpose AND expires > :now`,
    { hash: fingerprint(code), purpose, now: clock.now() },
  );
}

/** The link can be opened repeatedly, with the same result. */
export function verifyEmail(services: Services, code: string): Addressee | undefined {
  const addressee = addresseeOf(services, 'verify', code);
  if (!addressee) return undefined;
  const { uid } = addressee;
  services.accounts.markVerified(uid);
  // The app that requested the email reports this too, but may never be opened again.
  services.db.run('UPDATE users SET emailVerified = 1 WHERE id = :uid', { uid });
  return addressee;
}

/**
 * Returns whether the code was valid. Ends all sessions, also those of somebody who knew the old password.
 */
export async function resetPassword(services: Services, code: string, password: string): Promise<boolean> {
  const hash = await hashPassword(password);
  const uid = addresseeOf(services, 'reset', code)?.uid;
  if (uid === undefined) return false;
  services.db.transaction(() => {
    services.db.run(`DELETE FROM mail_codes WHERE uid = :uid AND purpose = 'reset'`, { uid });
    services.accounts.resetLogin(uid, hash);
    services.sessions.endAll(uid);
  });
  return true;
}
