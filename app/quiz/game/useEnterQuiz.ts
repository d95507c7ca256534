import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ENTER_QUIZ } from '../../api/documents/quiz';
import { CURRENT_USER_QUIZ_STATE } from '../../api/documents/users';
import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { tr } from '../../i18n/tr';
import { newUuid } from '../../platform/device/uuid';
import { askedEntry } from '../pendingEntry';
import { useRestorableQuizEnters } from '../useRestorableQuizEnters';

/** Spends an entry when the screen opens. Returns true once the server has accepted it. */
export function useEnterQuiz(onFailure: () => void): boolean {
  const client = useApolloClient();
  const [, , , spendAction] = useRestorableQuizEnters();
  const [entered, setEntered] = useState(false);
  // React runs each effect twice in development.
  const requested = useRef(false);

  const enter = useEffectEvent(async () => {
    const key = askedEntry.get() || newUuid();
    askedEntry.set(key);
    try {
      const { data } = await client.mutate({
        mutation: ENTER_QUIZ,
        context: { key },
        // A refusal doesn't tell how many entries are left: another device may have spent them.
        refetchQueries: ({ data }) => (data?.user ? [] : [{ query: CURRENT_USER_QUIZ_STATE }]),
      });
      askedEntry.set('');
      const spentAt = data?.user?.serverDatetime;
      if (!spentAt) throw new Error('Failed to enter quiz');
      spendAction(spentAt);
      setEntered(true);
    } catch (failure) {
      logError('Unable to enter quiz', failure);
      showError(tr('error'), tr('errors.tryAgain'));
      onFailure();
    }
  });

  useEffect(() => {
    if (!requested.current) void enter();
    requested.current = true;
  }, []);

  return entered;
}
