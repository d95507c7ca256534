// oxlint-disable-next-line no-restricted-imports -- this is the native version of the `dialogs` that all others use
import { ActionSheetIOS, Alert, Platform } from 'react-native';

import { tr } from '../../i18n/tr';
import { appState } from '../device/appState';
import type { Dialogs } from './dialogRequests';
import { drawnDialogs } from './drawnDialogs';
import { uiPriority } from './uiPriority';

export type { ActionSheetOptions, ShowActionSheet } from './dialogRequests';

const MAX_ANDROID_BUTTONS = 3;

export const dialogs: Dialogs = {
  alert(title, message, buttons, options) {
    if (Platform.OS === 'android' && buttons && buttons.length > MAX_ANDROID_BUTTONS) {
      return drawnDialogs.alert(title, message, buttons, options);
    }
    // In the background the system may never show the alert. Then no callback would end the claim.
    const end = appState.current() === 'active' ? uiPriority.claim('dialog') : () => {};
    const after = (action?: () => void) => () => {
      end();
      action?.();
    };
    const shown = buttons?.length ? buttons : [{ text: tr('ok') }];
    Alert.alert(
      title ?? '',
      message,
      shown.map((button) => ({ ...button, onPress: after(button.onPress) })),
      { ...options, onDismiss: after(options?.onDismiss) },
    );
  },

  actionSheet(options, onChoice) {
    if (Platform.OS !== 'ios') return drawnDialogs.actionSheet(options, onChoice);
    const answer = (index: number | undefined) => {
      end();
      onChoice(index);
    };
    const end = uiPriority.claim('dialog', () => {
      ActionSheetIOS.dismissActionSheet();
      answer(options.cancelButtonIndex);
    });
    ActionSheetIOS.showActionSheetWithOptions(options, answer);
  },
};
