import { type NavigationAction, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';

import { saveScreenshot } from '../../core/media/sharing';
import { navigate } from '../../core/navigation/navigate';
import { EditorNavigatorNodes } from '../../core/navigation/routes';
import { uiPriority } from '../../platform/dialogs/uiPriority';
import { screenDrawn } from '../../platform/media/captureParts';
import { localizedAlert } from '../../ui';
import type { EditorHost } from '../EditorHost';
import type { EditorSession } from './EditorSession';
import { finishBegunWork } from './pendingEdits';

/** Asks before the work is left behind, unless it is posted. */
export function useLeaveDialog(navigation: EditorHost['navigation'], session: EditorSession): void {
  /** Where the user last wanted to go, from the question until he goes or stays. */
  const way = useRef<NavigationAction>(undefined);

  usePreventRemove(true, ({ data }) => {
    const isAsked = !!way.current;
    way.current = data.action;
    if (session.isPosted()) {
      giveUp();
      // The question would stay, over the screen behind.
      if (isAsked) uiPriority.closeAll();
      return;
    }
    if (isAsked) return;
    localizedAlert('screens.contentCreator.draft', undefined, [
      { text: 'screens.contentCreator.save', onPress: () => session.whenFree(saveAndLeave) },
      { text: 'screens.contentCreator.dontSave', style: 'destructive', onPress: giveUp },
      { text: 'common.cancel', style: 'cancel', onPress: () => (way.current = undefined) },
    ]);
  });

  function leave() {
    const action = way.current;
    way.current = undefined;
    if (action) navigation.dispatch(action);
  }

  function giveUp() {
    session.onLeft();
    leave();
  }

  /** A picture for the user's photos, and the draft to go on with: it is kept when the screen closes. */
  async function saveAndLeave() {
    try {
      // A notification also leads away from a screen above the editor.
      if (!(await finishBegunWork())) return;
      // A covered panel can't be captured.
      if (!navigation.isFocused()) navigate(navigation, EditorNavigatorNodes.Editor);
      await screenDrawn();
      await session.document.untilLoaded();
      await saveScreenshot(session.document, 'jpg');
      leave();
    } finally {
      // Whoever stays is asked again.
      way.current = undefined;
    }
  }
}
