import { showError, showSuccess } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { getWaitingForVerification, setWaitingForVerification } from '../core/storage';
import { userLocale } from '../i18n/locale';
import { tr } from '../i18n/tr';
import { authClient } from '../platform/backend/signIn/auth';
import type { AuthStore } from './AuthStore';
import { updateEmailVerified } from './userRecords';

/** Shows the result to the user, so callers needn't wait for it. */
export async function sendVerificationEmail(): Promise<void> {
  await setWaitingForVerification(true);
  try {
    await authClient.sendVerificationEmail(userLocale);
    showSuccess(tr('common.done'), `Verification email has been sent to ${authClient.currentUser?.email}`);
  } catch (error) {
    logError('Unable to send verification email', error);
    showError(tr('error'), tr('errors.tryAgain'));
  }
}

/** Reloads the account: the user may have verified or changed the email address on another device. */
export async function refreshAccount(store: AuthStore): Promise<void> {
  if (!store.authorized || store.isAnonymous) return;
  try {
    const user = await authClient.reload();
    if (store.uid !== user.uid) return;
    if (store.email !== user.email) store.setEmailVerifiedInDb(user.emailVerified);
    store.setUser(user);
    if (!user.emailVerified || !(await getWaitingForVerification())) return;
    void updateEmailVerified(user.uid);
    void store.setUserEmailVerified(true);
    await setWaitingForVerification(false);
  } catch (error) {
    logError('Error waiting for verification', error);
  }
}
