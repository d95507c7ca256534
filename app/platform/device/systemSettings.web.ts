import { tr } from '../../i18n/tr';
import { dialogs } from '../dialogs/dialogs';
import type { SystemSettings } from './systemSettings';

export const systemSettings: SystemSettings = {
  open: async () => dialogs.alert(tr('browser.settingsTitle'), tr('browser.settingsMessage')),
};
