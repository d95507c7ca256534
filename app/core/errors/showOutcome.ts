import { tr } from '../../i18n/tr';
import { isSilent, showError, showRecordedError, showSuccess } from './flashMessages';
import { fromGraphQLError } from './KoviraError';
import { logError } from './logError';

/** Returns the result of a request. If the request fails, logs and shows the error and returns undefined. */
export async function resultOrShowError<Result>(
  context: string,
  request: Promise<Result>,
  errorTitle?: string,
): Promise<Result | undefined> {
  try {
    return await request;
  } catch (failure) {
    if (isSilent(failure)) return undefined;
    logError(context, failure);
    const error = fromGraphQLError(failure as object);
    if (errorTitle === undefined) showRecordedError(error);
    else showError(errorTitle, error.message);
    return undefined;
  }
}

interface OutcomeTexts {
  success?: string;
  errorTitle?: string;
}

/** Shows the user whether a request succeeded, and returns it. */
export async function showOutcome(
  context: string,
  request: Promise<unknown>,
  { success = tr('common.wellDone'), errorTitle }: OutcomeTexts = {},
): Promise<boolean> {
  const succeeded = await resultOrShowError(
    context,
    request.then(() => true),
    errorTitle,
  );
  if (succeeded) showSuccess(success);
  return succeeded === true;
}

/** Shows "Done" or an error when the operation ends. */
export function showOpUI(operation: Promise<unknown>): void {
  const errorTitle = tr('errors.commonTitle');
  void showOutcome(errorTitle, operation, { success: tr('common.done'), errorTitle });
}
