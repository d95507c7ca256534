import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { editorDraft } from '../../core/editorDraft';
import { useLatest } from '../../core/useLatest';
import { localizedAlert } from '../../ui';

/** The screen's transition has ended by then. */
const DELAY_MS = 1000;

/**
 * Offers to continue the draft of a post that was open when the app ended. Returns a function that starts
 * another post, but first asks the same if there is a draft, since the new post would replace it.
 */
export function useDraftOffer(continueDraft: () => void): (startPost: () => void) => void {
  const latestContinue = useLatest(continueDraft);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const offer = useCallback(
    function offer(startPost?: () => void) {
      clearTimeout(timer.current);
      if (!editorDraft.read()) return startPost?.();
      function drop() {
        editorDraft.take();
        // There may be another draft, from before the user signed out. The editor would open it instead.
        offer(startPost);
      }
      localizedAlert(
        'screens.editor.unsavedPostTitle',
        'screens.editor.unsavedPostMessage',
        [
          { text: 'ok', onPress: () => latestContinue() },
          { text: 'common.cancel', style: 'cancel', onPress: drop },
        ],
        // Only "Cancel" drops the draft. If a notification closes the dialog, it opens again later.
        { cancelable: true },
      );
    },
    [latestContinue],
  );

  useFocusEffect(
    useCallback(() => {
      timer.current = setTimeout(offer, DELAY_MS);
      return () => clearTimeout(timer.current);
    }, [offer]),
  );
  return offer;
}
