import { File } from 'expo-file-system';
import { getApplicationIconAsync } from 'expo-intent-launcher';
import { Linking, Platform } from 'react-native';

import { withFileScheme } from '../files/fileNames';

export const otherApps = {
  /**
   * `appId` is a package name on Android and a URL scheme on iOS. Both systems find only apps that the app's
   * configuration declares.
   */
  async isAppInstalled(appId: string): Promise<boolean> {
    // Expo offers no other package lookup. It rejects if the app isn't installed.
    if (Platform.OS === 'android') return getApplicationIconAsync(appId).then(Boolean, () => false);
    try {
      // Not awaited, so that the caller gets a later failure.
      return Linking.canOpenURL(appId);
    } catch (error) {
      console.warn(`Unable to look for ${appId}`, error);
      return false;
    }
  },

  /** Returns a URI with which another app may read one of our files. */
  async uriForFile(path: string | undefined): Promise<string> {
    if (!path) return '';
    if (Platform.OS !== 'android' || path.startsWith('content:')) return path;
    return new File(withFileScheme(path)).contentUri;
  },

  openUrl: async (url: string): Promise<void> => void (await Linking.openURL(url)),
};
