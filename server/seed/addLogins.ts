import { providers } from '../../app/platform/backend/protocol.ts';
import { testAccountLogin } from '../accounts/providerAccounts.ts';
import type { Services } from '../Services.ts';
import { people } from './community/people.ts';

const OFFERED_BY_EACH_PROVIDER = 3;

/** Lets a visitor choose one of the most active users on the providers' pages. Nobody has a password. */
export function addLogins({ accounts, records }: Services): void {
  // In reverse order, because those pages list the newest account first.
  for (const [index, { id, username }] of [...people.entries()].reverse()) {
    const name = username.toLowerCase();
    const provider = providers[Math.floor(index / OFFERED_BY_EACH_PROVIDER)];
    const login = provider
      ? testAccountLogin(provider, name)
      : { email: `${name}@mail.example`, emailVerified: true };
    accounts.create(login, id);
    records.saveUserRecord(id, { uid: id, email: login.email, emailVerified: true, username, active: true });
  }
}
