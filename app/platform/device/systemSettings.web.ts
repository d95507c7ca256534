import { dialogs } from '../dialogs/dialogs';
import { platformTexts } from '../texts/platformTexts';
import type { SystemSettings } from './systemSettings';

export const systemSettings: SystemSettings = {
  open: async () => dialogs.alert(platformTexts.settingsTitle, platformTexts.settings),
};
