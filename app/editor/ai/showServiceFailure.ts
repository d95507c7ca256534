import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { tr } from '../../i18n/tr';
import { hasCode } from '../../platform/backend/serverCall';

/** Tells the user why there is no new picture. */
export function showServiceFailure(context: string, failure: unknown): void {
  // Waiting and trying again can't help there.
  if (hasCode(failure, 'no-person')) return showError(tr('error'), tr('screens.contentCreator.nobodyFound'));
  logError(context, failure);
  showError(tr('error'), tr('errors.tryAgain'));
}
