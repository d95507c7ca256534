import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { showError } from '../../core/errors/flashMessages';
import { useLatest } from '../../core/useLatest';
import { tr } from '../../i18n/tr';
import { localizedAlert } from '../../ui';
import { clearDraft, hasDraft, readDraft } from '../model/draft';
import type { DocumentContent } from '../model/layers';

/** The screen has come in by then. */
const DELAY_MS = 1000;

function offerDraft(onRestored: (content: DocumentContent) => void): void {
  function restore() {
    try {
      onRestored(readDraft());
    } catch (failure) {
      showError(tr('error'), tr('errors.tryAgain'), failure);
    }
    clearDraft();
  }
  localizedAlert('screens.editor.unsavedPostTitle', 'screens.editor.unsavedPostMessage', [
    { text: 'ok', onPress: restore },
    { text: 'common.cancel', style: 'cancel', onPress: clearDraft },
  ]);
}

/** Asks whether to go on with the post that the app was closed over. Either answer uses the draft up. */
export function useDraftOffer(onRestored: (content: DocumentContent) => void): void {
  const restored = useLatest(onRestored);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => hasDraft() && offerDraft(restored), DELAY_MS);
      return () => clearTimeout(timer);
    }, [restored]),
  );
}
