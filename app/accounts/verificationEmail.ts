import { showError, showSuccess } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { setWaitingForVerification } from '../core/storage';
import { locale, tr } from '../i18n/tr';
import { authClient } from '../platform/backend/auth';

/** Tells the user itself how it went, so nobody needs to wait for it. */
export async function sendVerificationEmail(): Promise<void> {
  await setWaitingForVerification(true);
  try {
    await authClient.sendVerificationEmail(locale);
    showSuccess(tr('common.done'), `Verification email has been sent to ${authClient.currentUser?.email}`);
  } catch (error) {
    logError('Unable to send verification email', error);
    showError(tr('error'), tr('errors.tryAgain'));
  }
}
