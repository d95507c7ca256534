import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { tr } from '../../i18n/tr';
import { hasCode } from '../../platform/backend/serverCall';

/** Tells the user why there is no new picture. */
export function showServiceFailure(context: string, failure: unknown): void {
  logError(context, failure);
  showError(tr('error'), tr(reasonFor(failure)));
}

/** Waiting and trying again can't help where there is nothing to cut out. */
function reasonFor(failure: unknown) {
  if (hasCode(failure, 'no-person')) return 'screens.contentCreator.nobodyFound';
  if (hasCode(failure, 'nothing-found')) return 'screens.contentCreator.nothingFound';
  return 'errors.tryAgain';
}
