import { isReachable } from '../isReachable';
import { type Provider, providerPagePath } from '../protocol';
import { BackendError, NO_ANSWER } from '../serverCall';
import { urls } from '../urls';

/**
 * The URL of the provider's sign-in page. Rejects if that doesn't load, because the dialog would be empty.
 */
export async function providerPage(provider: Provider, returnTo?: string): Promise<string> {
  const page = urls.server + providerPagePath(provider, returnTo);
  if (!(await isReachable(page))) throw new BackendError(NO_ANSWER, `No answer from ${provider}`);
  return page;
}
