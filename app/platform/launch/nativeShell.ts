import * as SplashScreen from 'expo-splash-screen';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The native app around the script. It shows the splash screen and starts the root component. */
export const nativeShell = {
  /** Registers the root component. The splash screen stays until `hideSplash`. */
  register(name: string, Root: ComponentType): void {
    void SplashScreen.preventAutoHideAsync();
    AppRegistry.registerComponent(name, () => Root);
  },
  hideSplash: (): void => SplashScreen.hide(),
};
