import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { showError } from '../../core/errors/flashMessages';
import { useLatest } from '../../core/useLatest';
import { tr } from '../../i18n/tr';
import { localizedAlert } from '../../ui';
import { clearDraft, hasDraft } from '../model/draft';

/** The screen has come in by then. */
const DELAY_MS = 1000;

/**
 * Asks whether to go on with the post that the app was closed over. The answered function begins another post, but not
 * before that: there is only one draft.
 */
export function useDraftOffer(goOn: () => void): (begin: () => void) => void {
  const latestGoOn = useLatest(goOn);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const offer = useCallback(
    (begin?: () => void) => {
      clearTimeout(timer.current);
      if (!hasDraft()) return begin?.();
      function restore() {
        try {
          latestGoOn();
        } catch (failure) {
          showError(tr('error'), tr('errors.tryAgain'), failure);
        }
      }
      function drop() {
        clearDraft();
        begin?.();
      }
      localizedAlert('screens.editor.unsavedPostTitle', 'screens.editor.unsavedPostMessage', [
        { text: 'ok', onPress: restore },
        { text: 'common.cancel', style: 'cancel', onPress: drop },
      ]);
    },
    [latestGoOn],
  );

  useFocusEffect(
    useCallback(() => {
      timer.current = setTimeout(offer, DELAY_MS);
      return () => clearTimeout(timer.current);
    }, [offer]),
  );
  return offer;
}
