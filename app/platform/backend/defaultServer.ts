import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** The server's URL if no setting names one. */
export function defaultServer(): string {
  // A development build loads its script from the computer that also runs the server. "localhost" would be
  // the phone, and Expo's `hostUri` is set only by Expo's own launchers.
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const developmentMachine = script?.match(/^https?:\/\/(\[.*?\]|[^:/]+)/)?.[1];
  return `http://${developmentMachine ?? 'localhost'}:${process.env.EXPO_PUBLIC_SERVER_PORT || 4000}`;
}
