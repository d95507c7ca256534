import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { saveScreenshot } from '../../core/media/sharing';
import { rootStore } from '../../core/rootStore';
import { localizedAlert } from '../../ui';
import type { EditorHost } from '../EditorHost';
import { clearDraft } from '../model/draft';
import type { EditorSession } from './EditorSession';

/** Asks before the work is left behind, unless it has been posted. */
export function useLeaveDialog(navigation: EditorHost['navigation'], session: EditorSession): void {
  const [postsBefore] = useState(rootStore.notificationStore.cardEditor);

  usePreventRemove(true, ({ data }) => {
    function leave() {
      navigation.dispatch(data.action);
      session.history.resetAssets();
      clearDraft();
    }
    const saveAndLeave = () =>
      session.whileBusy(async () => (await saveScreenshot(session.document, 'jpg')) && leave());

    if (rootStore.notificationStore.cardEditor !== postsBefore) return leave();
    localizedAlert('screens.contentCreator.draft', undefined, [
      { text: 'screens.contentCreator.save', onPress: saveAndLeave },
      { text: 'screens.contentCreator.dontSave', onPress: leave },
      { text: 'common.cancel', style: 'cancel' },
    ]);
  });
}
