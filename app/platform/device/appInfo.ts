import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { Platform } from 'react-native';

export interface AppInfo {
  /** The store version, such as "1.4.0". */
  version: string;
  buildNumber: string;
  system: 'ios' | 'android' | 'web';
}

export const appInfo: AppInfo = {
  version: nativeApplicationVersion ?? '0.0.0',
  buildNumber: nativeBuildVersion ?? '0',
  system: Platform.OS === 'android' ? 'android' : 'ios',
};
