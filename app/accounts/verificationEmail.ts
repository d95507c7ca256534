import { showError, showSuccess } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { getWaitingForVerification, setWaitingForVerification } from '../core/storage';
import { locale, tr } from '../i18n/tr';
import { authClient } from '../platform/backend/auth';
import type { AppStateStatus } from '../platform/device/appState';
import type { AuthStore } from './AuthStore';
import { updateEmailVerified } from './userRecords';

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

/** Finds out whether the user has followed the e-mail's link while he was away from the app. */
export async function checkVerification(store: AuthStore, state: AppStateStatus): Promise<void> {
  if (state !== 'active' || !store.authorized || store.userType !== 'unverified') return;
  if (!(await getWaitingForVerification())) return;
  try {
    const user = await authClient.reload();
    if (store.uid !== user.uid) return;
    store.setUser(user);
    if (user.emailVerified) {
      void updateEmailVerified(user.uid);
      void store.setUserEmailVerified(true);
    }
    await setWaitingForVerification(!user.emailVerified);
  } catch (error) {
    logError('Error waiting for verification', error);
  }
}
