import * as SplashScreen from 'expo-splash-screen';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** What stands around the app's script: it shows the launch picture and starts the root component. */
export const nativeShell = {
  /** Registers the root component. The launch picture stays up until `hideSplash`. */
  register(name: string, Root: ComponentType): void {
    void SplashScreen.preventAutoHideAsync();
    AppRegistry.registerComponent(name, () => Root);
  },
  hideSplash: (): void => SplashScreen.hide(),
};
