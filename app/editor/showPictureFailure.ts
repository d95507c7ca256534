import { showError } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { reasonOf } from '../core/errors/reasonOf';
import { tr } from '../i18n/tr';

/** Logs the failure, and tells the user why there is no new picture. */
export function showPictureFailure(context: string, failure: unknown): void {
  logError(context, failure);
  showError(tr('error'), reasonOf(failure) ?? tr('errors.tryAgain'));
}
