import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';

import { showError, showSuccess } from '../../core/errors/flashMessages';
import { tr } from '../../i18n/tr';
import { keyboard } from '../../platform/keyboard/keyboard';
import { dialogs } from '../../platform/dialogs/dialogs';
import { localizedAlert } from '../../ui';
import { saveRecord } from '../records/saveRecord';
import type { CardQuizStore } from './CardQuizStore';

const cancel = { text: 'common.cancel', style: 'cancel' } as const;

/** The two ways out of a game: "Finish" saves the score; back gives it up, unless the game is over. */
export function useQuizEnding(game: CardQuizStore, leave: () => void) {
  const client = useApolloClient();
  const [saving, setSaving] = useState(false);
  // The second tap of a double tap may come before the next drawing, and would save a second record.
  const save = useRef<'none' | 'begun' | 'failed'>('none');

  async function saveAndLeave() {
    if (save.current === 'begun') return;
    save.current = 'begun';
    setSaving(true);
    keyboard.dismiss();
    try {
      await saveRecord(client, game.scores);
      showSuccess(tr('screens.cardQuiz.recordSavedTitle'), tr('screens.cardQuiz.recordSavedMessage'));
      leave();
    } catch (failure) {
      showError(tr('error'), tr('screens.cardQuiz.errorSavingRecordTitle'), failure);
      save.current = 'failed';
      setSaving(false);
    }
  }

  function onStop() {
    if (save.current === 'begun') return;
    if (!game.hasLives) return void saveAndLeave();
    localizedAlert('screens.cardQuiz.stopTitle', 'screens.cardQuiz.stopMessage', [
      cancel,
      { text: 'copilot.finish', onPress: () => void saveAndLeave() },
    ]);
  }

  function onBack() {
    if (save.current === 'begun') return;
    if (!game.hasLives && save.current === 'none') return void saveAndLeave();
    dialogs.alert(
      tr('screens.cardQuiz.gameInterruptedTitle'),
      tr('screens.cardQuiz.gameInterruptedMessage'),
      [
        { text: tr('ok'), onPress: leave },
        { ...cancel, text: tr(cancel.text) },
      ],
    );
  }

  return { saving, onStop, onBack };
}
