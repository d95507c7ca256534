import { randomInt } from 'node:crypto';

import type { Provider } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Services } from '../Services.ts';
import type { Login } from './Accounts.ts';

// No real provider can be asked from here. Each stands in with test accounts that are open to anybody.

const TICKET_LIFETIME = 5 * 60_000;

export const TEST_ACCOUNTS_PAGE = 100;

export interface TestAccount {
  /** As the provider knows it. The one that its user may have given us instead is nobody else's business. */
  address: string;
  username: string | null;
  avatarPath: string | null;
}

export function testAccountLogin(provider: Provider, name: string): Login & { identity: string } {
  const address = `${name}@${provider}.example`;
  return { email: address, emailVerified: true, identity: address };
}

/** The provider's word that its account `name` was chosen a moment ago. */
export function issueTicket({ signer }: Services, provider: Provider, name: string): string {
  return signer.sign('ticket', `${provider}:${name}`, TICKET_LIFETIME);
}

export function redeemTicket({ signer }: Services, provider: Provider, ticket: string) {
  const [issuer, name] = signer.verify('ticket', ticket)?.split(':') ?? [];
  if (issuer !== provider || !name)
    throw new ApiError('auth/sign-in-expired', 'The ticket is invalid or expired.');
  return testAccountLogin(provider, name);
}

/** Those in use, the newest first. One that is on no page could never be opened again. */
export function testAccounts({ db }: Services, provider: Provider, page = 0): TestAccount[] {
  return db.all(
    `SELECT identity AS address, username, avatarPath FROM accounts LEFT JOIN users USING (id)
     WHERE identity GLOB '*@' || :provider || '.example'
     ORDER BY accounts.rowid DESC LIMIT :limit OFFSET :offset`,
    { provider, limit: TEST_ACCOUNTS_PAGE, offset: page * TEST_ACCOUNTS_PAGE },
  );
}

/** So many numbers that nobody can use them up, and that two people never get the same. */
export const newTestAccountName = () => `tester${randomInt(10 ** 12)}`;
