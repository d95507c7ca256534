import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** Where the server is when no setting says so. */
export function defaultServer(): string {
  // A development build loads its script from the machine that also runs the server; "localhost" is the phone.
  // Expo's `hostUri` would not do: only Expo's own launchers set it.
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const developmentMachine = script?.match(/^https?:\/\/(\[.*?\]|[^:/]+)/)?.[1];
  return `http://${developmentMachine ?? 'localhost'}:${process.env.EXPO_PUBLIC_SERVER_PORT || 4000}`;
}
