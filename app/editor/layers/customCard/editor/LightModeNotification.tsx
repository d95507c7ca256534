import { useEffect, useEffectEvent } from 'react';

import { getBoolean, setBoolean, useStorage } from '../../../../core/storage';
import { tr } from '../../../../i18n/tr';
import { localizedAlert, NotificationBar } from '../../../../ui';

export type CardEditorMode = 'light' | 'pro';

const SILENCED_KEY = 'dontShowAgain';

/** Shows the card editor's mode, and switches it on a tap. */
export function LightModeNotification({ modeChanged }: { modeChanged(mode: CardEditorMode): void }) {
  const [stored, setStored] = useStorage<string>('cardEditorMode', 'light');
  const isLight = stored === 'light';

  const reportStoredMode = useEffectEvent(() => modeChanged(isLight ? 'light' : 'pro'));
  useEffect(() => void reportStoredMode(), []);

  function switchMode() {
    const mode = isLight ? 'pro' : 'light';
    setStored(mode);
    modeChanged(mode);
  }

  function switchAndSilence() {
    setBoolean(SILENCED_KEY, true);
    switchMode();
  }

  function onPress() {
    if (getBoolean(SILENCED_KEY, false)) return switchMode();
    localizedAlert('screens.editor.modeAlertTitle', 'screens.editor.modeAlertMessage', [
      { text: 'ok', onPress: switchMode },
      { text: 'screens.editor.dontShowAgain', onPress: switchAndSilence },
    ]);
  }

  return (
    <NotificationBar
      iconName="flash-outline"
      title={tr(isLight ? 'screens.editor.lightMode' : 'screens.editor.proMode')}
      onPress={onPress}
    />
  );
}
