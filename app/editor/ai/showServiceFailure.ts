import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { tr } from '../../i18n/tr';
import { hasCode } from '../../platform/backend/serverCall';

/** Tells the user why there is no new picture. */
export function showServiceFailure(context: string, failure: unknown): void {
  logError(context, failure);
  // Waiting and trying again can't help where nobody was found.
  const key = hasCode(failure, 'no-person') ? 'screens.contentCreator.nobodyFound' : 'errors.tryAgain';
  showError(tr('error'), tr(key));
}
