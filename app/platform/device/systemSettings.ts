import { Linking } from 'react-native';

export const systemSettings = {
  /** Opens the app's page in the system settings, where permissions are given. */
  open: (): Promise<void> => Linking.openSettings(),
};
