import { randomInt } from 'node:crypto';

import type { Provider } from '../../app/platform/backend/protocol.ts';
import { Refusal } from '../base/Refusal.ts';
import type { Services } from '../base/Services.ts';
import type { Login } from './Accounts.ts';

// No real provider can be asked from here. Each stands in with test accounts that are open to anybody.

const TICKET_LIFETIME = 5 * 60_000;

export interface TestAccount {
  name: string;
  email: string;
  username: string | null;
  avatarPath: string | null;
}

export function testAccountLogin(provider: Provider, name: string): Login & { identity: string } {
  return { email: `${name}@${provider}.example`, emailVerified: true, identity: `${provider}:${name}` };
}

/** The provider's word that its account `name` was chosen a moment ago. */
export function issueTicket({ signer }: Services, provider: Provider, name: string): string {
  return signer.sign('ticket', `${provider}:${name}`, TICKET_LIFETIME);
}

export function redeemTicket({ signer }: Services, provider: Provider, ticket: string) {
  const [issuer, name] = signer.verify('ticket', ticket)?.split(':') ?? [];
  if (issuer !== provider || !name)
    throw new Refusal('auth/invalid-credential', 'The ticket is bad or expired.');
  return testAccountLogin(provider, name);
}

/** All that are in use, the newest first. One that is not offered could never be opened again. */
export function testAccounts({ db }: Services, provider: Provider): TestAccount[] {
  return db.all(
    `SELECT substr(identity, length(:provider) + 2) AS name, email, username, avatarPath
     FROM accounts LEFT JOIN users USING (id)
     WHERE identity GLOB :provider || ':*' ORDER BY accounts.rowid DESC`,
    { provider },
  );
}

/** At random: the next number in turn would go to two people who ask before the first of them has signed in. */
export function unusedTestAccountName({ accounts }: Services, provider: Provider): string {
  for (;;) {
    const name = `tester${randomInt(10_000, 100_000)}`;
    const { identity, email } = testAccountLogin(provider, name);
    if (!accounts.findByIdentity(identity) && !accounts.findByEmail(email)) return name;
  }
}
