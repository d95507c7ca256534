import { addresses } from './addresses';
import { type Provider, providerPagePath } from './protocol';
import { BackendError, NO_ANSWER } from './serverCall';
import { withinTime } from './withinTime';

const ANSWER_TIME_LIMIT = 10_000;

/** The address at which the provider vouches for a user. Fails while it gives no answer: its dialog would stay empty. */
export async function providerPage(provider: Provider, returnTo?: string): Promise<string> {
  const page = addresses.server + providerPagePath(provider, returnTo);
  try {
    await withinTime(ANSWER_TIME_LIMIT, (signal) => fetch(page, { mode: 'no-cors', signal }));
  } catch (error) {
    throw new BackendError(NO_ANSWER, `No answer from ${provider}: ${error}`);
  }
  return page;
}
