import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';

import { showError, showSuccess } from '../../core/errors/flashMessages';
import { useOnce } from '../../core/useOnce';
import { tr } from '../../i18n/tr';
import { keyboard } from '../../platform/keyboard/keyboard';
import { localizedAlert } from '../../ui';
import { saveRecord } from '../records/saveRecord';
import type { CardQuizStore } from './CardQuizStore';

const cancel = { text: 'common.cancel', style: 'cancel' } as const;

/** The two ways to end a game: "Finish" saves the score, "back" discards it unless the game is over. */
export function useQuizEnding(game: CardQuizStore, leave: () => void) {
  const client = useApolloClient();
  const [failed, setFailed] = useState(false);
  const [saving, saveAndLeave] = useOnce(async () => {
    keyboard.dismiss();
    try {
      await saveRecord(client, game.scores);
      showSuccess(tr('screens.cardQuiz.recordSavedTitle'), tr('screens.cardQuiz.recordSavedMessage'));
      leave();
      return true;
    } catch (failure) {
      showError(tr('error'), tr('screens.cardQuiz.errorSavingRecordTitle'), failure);
      setFailed(true);
      return false;
    }
  });

  function onStop() {
    if (saving) return;
    if (!game.hasLives) return void saveAndLeave();
    localizedAlert('screens.cardQuiz.stopTitle', 'screens.cardQuiz.stopMessage', [
      cancel,
      { text: 'copilot.finish', onPress: () => void saveAndLeave() },
    ]);
  }

  function onBack() {
    if (saving) return;
    if (!game.hasLives && !failed) return void saveAndLeave();
    localizedAlert('screens.cardQuiz.gameInterruptedTitle', 'screens.cardQuiz.gameInterruptedMessage', [
      { text: 'ok', onPress: leave },
      cancel,
    ]);
  }

  return { saving: !!saving, onStop, onBack };
}
