import { useApolloClient } from '@apollo/client/react';
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';

import { RESTORE_QUIZ_ENTER } from '../api/documents/quiz';
import { clockSkew } from '../api/links/serverClock';
import { showError, showSuccess } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { tr } from '../i18n/tr';
import { NotificationBar } from '../ui';
import { restorationMinutes, useRestorableQuizEnters } from './useRestorableQuizEnters';

/** Shows when a spent entry comes back for free. Then a tap restores it. */
export const QuizEnterNotification = observer(function QuizEnterNotification() {
  const client = useApolloClient();
  const [available, oldest, restoreAction] = useRestorableQuizEnters();
  const restoring = useRef(false);
  const periodMinutes = restorationMinutes();
  if (oldest === undefined) return null;

  async function restore(timeString: string) {
    if (restoring.current) return;
    restoring.current = true;
    try {
      const { data } = await client.mutate({
        mutation: RESTORE_QUIZ_ENTER,
        variables: { timeString, periodMinutes },
      });
      if (!data?.user) return showError(tr('errors.commonTitle'), tr('errors.tryAgain'));
      showSuccess(tr('common.done'));
      restoreAction();
    } catch (failure) {
      logError('Unable to restore quiz enter', failure);
      showError(tr('error'), tr('errors.tryAgain'));
    } finally {
      restoring.current = false;
    }
  }

  if (available) {
    const title = tr('screens.cardQuiz.freeEnterAvailable');
    return <NotificationBar iconName="heart-outline" title={title} onPress={() => void restore(oldest)} />;
  }
  const time = dayjs.utc(oldest).add(periodMinutes, 'minute').add(clockSkew.get()).fromNow(true);
  return (
    <NotificationBar iconName="heart-outline" title={tr('screens.cardQuiz.freeEnterComing', { time })} />
  );
});
