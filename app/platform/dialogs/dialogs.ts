// oxlint-disable-next-line no-restricted-imports -- this is the phones' half of what everyone else uses
import { ActionSheetIOS, Alert, Platform } from 'react-native';

import type { Dialogs } from './dialogRequests';
import { drawnDialogs } from './drawnDialogs';

export type {
  ActionSheetOptions,
  AlertButton,
  AlertOptions,
  Dialogs,
  PromptOptions,
  ShowActionSheet,
} from './dialogRequests';

const MOST_ANDROID_BUTTONS = 3;

export const dialogs: Dialogs = {
  alert(title, message, buttons, options) {
    if (Platform.OS === 'android' && buttons && buttons.length > MOST_ANDROID_BUTTONS) {
      drawnDialogs.alert(title, message, buttons, options);
    } else {
      Alert.alert(title ?? '', message, buttons?.length ? buttons : undefined, options);
    }
  },

  // Android has no prompt, and that of iOS can't limit the length.
  prompt: drawnDialogs.prompt,

  actionSheet(options, onChoice) {
    if (Platform.OS === 'ios') ActionSheetIOS.showActionSheetWithOptions(options, onChoice);
    else drawnDialogs.actionSheet(options, onChoice);
  },
};
