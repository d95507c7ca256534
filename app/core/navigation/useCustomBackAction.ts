import type { NavigationAction } from '@react-navigation/native';
import { useEffect } from 'react';

import { appInfo } from '../../platform/device/appInfo';
import { keyboard } from '../../platform/keyboard/keyboard';
import { smoothTimer } from '../timers';

const KEYBOARD_CLOSING_MS = 400;

interface Removal {
  data: { action: NavigationAction };
  preventDefault(): void;
}

export interface RemovableScreen {
  addListener(type: 'beforeRemove', listener: (removal: Removal) => void): () => void;
  dispatch(action: NavigationAction): void;
}

/** On Android, closes the keyboard before the screen leaves; both at once make the screen jump. */
export function useCustomBackAction(navigation: RemovableScreen): void {
  useEffect(() => {
    if (appInfo.system !== 'android') return undefined;
    let waiting = false;
    let releasing = false;
    let mounted = true;

    const stopListening = navigation.addListener('beforeRemove', (removal) => {
      if (releasing) return;
      removal.preventDefault();
      // A second press during the delay would close two screens.
      if (waiting) return;
      waiting = true;
      keyboard.dismiss();
      smoothTimer(() => {
        releasing = true;
        if (mounted) navigation.dispatch(removal.data.action);
        waiting = releasing = false;
      }, KEYBOARD_CLOSING_MS);
    });

    return () => {
      mounted = false;
      stopListening();
    };
  }, [navigation]);
}
