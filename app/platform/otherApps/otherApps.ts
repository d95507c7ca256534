import { File } from 'expo-file-system';
import { getApplicationIconAsync } from 'expo-intent-launcher';
import { Linking, Platform } from 'react-native';

import { withFileScheme } from '../files/fileNames';

export const otherApps = {
  /**
   * By package name on Android and by URL scheme on iOS. Both systems only answer for apps that
   * the app's configuration declares.
   */
  async isAppInstalled(appId: string): Promise<boolean> {
    // Asking for its icon is the one package lookup that Expo offers; it fails for a missing app.
    if (Platform.OS === 'android') return getApplicationIconAsync(appId).then(Boolean, () => false);
    try {
      // Not awaited: a failure that comes later is the caller's to hear.
      return Linking.canOpenURL(appId);
    } catch (error) {
      console.warn(`Unable to look for ${appId}`, error);
      return false;
    }
  },

  /** An address under which another app may read one of our files. */
  async uriForFile(path: string | undefined): Promise<string> {
    if (!path) return '';
    if (Platform.OS !== 'android' || path.startsWith('content:')) return path;
    return new File(withFileScheme(path)).contentUri;
  },

  openUrl: async (url: string): Promise<void> => void (await Linking.openURL(url)),
};
