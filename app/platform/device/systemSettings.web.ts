import { tr } from '../../i18n/tr';
import { dialogs } from '../dialogs/dialogs';
import type * as Phones from './systemSettings';

export const systemSettings: typeof Phones.systemSettings = {
  open: async () => dialogs.alert(tr('browser.settingsTitle'), tr('browser.settingsMessage')),
};
