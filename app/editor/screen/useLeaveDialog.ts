import { usePreventRemove } from '@react-navigation/native';

import { saveScreenshot } from '../../core/media/sharing';
import { navigate } from '../../core/navigation/navigate';
import { EditorNavigatorNodes } from '../../core/navigation/routes';
import { screenDrawn } from '../../platform/media/captureParts';
import { localizedAlert } from '../../ui';
import type { EditorHost } from '../EditorHost';
import type { EditorSession } from './EditorSession';

/** Asks before the work is left behind, unless it has been posted. */
export function useLeaveDialog(navigation: EditorHost['navigation'], session: EditorSession): void {
  usePreventRemove(true, ({ data }) => {
    const go = () => navigation.dispatch(data.action);
    function giveUp() {
      session.onLeft();
      go();
    }

    /** A picture for the user's photos, and the draft to go on with: it is kept when the screen closes. */
    async function saveAndLeave() {
      // A notification also leads away from a screen above the editor, and a covered panel can't be captured.
      if (!navigation.isFocused()) navigate(navigation, EditorNavigatorNodes.Editor);
      await screenDrawn();
      if (await saveScreenshot(session.document, 'jpg')) go();
    }

    if (session.wasPosted()) return giveUp();
    localizedAlert('screens.contentCreator.draft', undefined, [
      { text: 'screens.contentCreator.save', onPress: () => session.whileBusy(saveAndLeave) },
      { text: 'screens.contentCreator.dontSave', onPress: giveUp },
      { text: 'common.cancel', style: 'cancel' },
    ]);
  });
}
