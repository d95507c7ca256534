import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { editorDraft } from '../../core/editorDraft';
import { useLatest } from '../../core/useLatest';
import { localizedAlert } from '../../ui';

/** The screen has come in by then. */
const DELAY_MS = 1000;

/**
 * Asks whether to go on with the post that the app was closed over. The answered function begins another post, but not
 * before that: it would take the draft's place.
 */
export function useDraftOffer(goOn: () => void): (begin: () => void) => void {
  const latestGoOn = useLatest(goOn);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const offer = useCallback(
    function offer(begin?: () => void) {
      clearTimeout(timer.current);
      if (!editorDraft.read()) return begin?.();
      function drop() {
        editorDraft.take();
        // There may be one from before he signed out, which the editor would open in place of the new post.
        offer(begin);
      }
      localizedAlert(
        'screens.editor.unsavedPostTitle',
        'screens.editor.unsavedPostMessage',
        [
          { text: 'ok', onPress: () => latestGoOn() },
          { text: 'common.cancel', style: 'cancel', onPress: drop },
        ],
        // Only the button drops the draft. Whoever closes the question, as a notification does, is asked again.
        { cancelable: true },
      );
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
