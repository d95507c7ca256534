import { randomInt } from 'node:crypto';

import type { Provider } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Services } from '../Services.ts';
import type { Login } from './Accounts.ts';

// A local server can't use the real sign-in providers. Test accounts, open to anybody, stand in for theirs.

const TICKET_LIFETIME = 5 * 60_000;

export const TEST_ACCOUNTS_PAGE = 100;

export interface TestAccount {
  /** The provider's email address. The user may have a different one at Kovira, which stays private. */
  address: string;
  username: string | null;
  avatarPath: string | null;
}

export function testAccountLogin(provider: Provider, name: string): Login & { identity: string } {
  const address = `${name}@${provider}.example`;
  return { email: address, emailVerified: true, identity: address };
}

/** Signs, on behalf of the provider, that its account `name` was chosen just now. */
export function issueTicket({ signer }: Services, provider: Provider, name: string): string {
  return signer.sign('ticket', `${provider}:${name}`, TICKET_LIFETIME);
}

export function redeemTicket({ signer }: Services, provider: Provider, ticket: string) {
  const [issuer, name] = signer.verify('ticket', ticket)?.split(':') ?? [];
  if (issuer !== provider || !name)
    throw new ApiError('auth/sign-in-expired', 'The ticket is invalid or expired.');
  return testAccountLogin(provider, name);
}

/**
 * Returns a page of the test accounts that are in use, newest first. The pages list all of them, since nobody knows
 * the names.
 */
export function testAccounts({ db }: Services, provider: Provider, page = 0): TestAccount[] {
  return db.all(
    `SELECT identity AS address, username, avatarPath FROM accounts LEFT JOIN users USING (id)
     WHERE identity GLOB '*@' || :provider || '.example'
     ORDER BY accounts.rowid DESC LIMIT :limit OFFSET :offset`,
    { provider, limit: TEST_ACCOUNTS_PAGE, offset: page * TEST_ACCOUNTS_PAGE },
  );
}

/** The range is so large that two people never get the same number. */
export const newTestAccountName = () => `tester${randomInt(10 ** 12)}`;
