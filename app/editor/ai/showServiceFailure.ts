import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { tr } from '../../i18n/tr';
import { hasCode } from '../../platform/backend/serverCall';
import { platformTexts } from '../../platform/texts/platformTexts';

/** Tells the user why there is no new picture. */
export function showServiceFailure(context: string, failure: unknown): void {
  // Waiting and trying again can't help there.
  if (hasCode(failure, 'no-person')) return showError(tr('error'), platformTexts.nobodyFound);
  logError(context, failure);
  showError(tr('error'), tr('errors.tryAgain'));
}
