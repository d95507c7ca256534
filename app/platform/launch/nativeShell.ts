import * as SplashScreen from 'expo-splash-screen';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** What stands around the app's script: it shows the launch picture and starts the root component. */
export interface NativeShell {
  /** Registers the root component. The launch picture stays up until `hideSplash`. */
  register(name: string, Root: ComponentType): void;
  hideSplash(): void;
}

export const nativeShell: NativeShell = {
  register(name, Root) {
    void SplashScreen.preventAutoHideAsync();
    AppRegistry.registerComponent(name, () => Root);
  },
  hideSplash: () => SplashScreen.hide(),
};
