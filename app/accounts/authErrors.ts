import { showError } from '../core/errors/flashMessages';
import { KoviraError } from '../core/errors/KoviraError';
import { tr } from '../i18n/tr';
import { BackendError } from '../platform/backend/serverCall';

export const CODE_USERNAME_IN_USE = 'usernameInUse';

/** Whatever does not come from the server comes from a provider's dialog, and reads as a cancellation. */
export function onAuthError(failure: unknown): never {
  if (failure instanceof KoviraError) throw failure;
  if (failure instanceof BackendError) throw new KoviraError('auth', failure.message, failure.code);
  throw new KoviraError('auth', failure instanceof Error ? failure.message : '', 'auth/user-canceled');
}

export function showAuthError(failure: unknown): void {
  const code = failure instanceof KoviraError || failure instanceof BackendError ? failure.code : undefined;
  const hasText = code === undefined || code === CODE_USERNAME_IN_USE || code.startsWith('auth/');
  // Other codes ("permission-denied", a network error's name) are no keys, and would be shown as they are.
  showError(tr('error'), hasText ? tr(code) : tr('errors.tryAgain'), failure);
}
