import { Linking } from 'react-native';

export interface SystemSettings {
  /** Opens the app's page in the system settings, where permissions are given. */
  open(): Promise<void>;
}

export const systemSettings: SystemSettings = { open: () => Linking.openSettings() };
