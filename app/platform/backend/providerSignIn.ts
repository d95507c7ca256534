import * as WebBrowser from 'expo-web-browser';
import { Platform } from 'react-native';

import { APP_SCHEME, type Provider } from './protocol';
import { providerPage } from './providerPage';

/** The dialogs in which Google, Facebook and Apple vouch for a user. */
export interface ProviderSignIn {
  supportsApple: boolean;
  /** Makes the first dialog open faster. */
  prepare(): Promise<void>;
  /** Answers the provider's ticket, or nothing when the user cancels. Fails when the provider can't be reached. */
  askForTicket(provider: Provider): Promise<string | undefined>;
}

const RETURN_ADDRESS = `${APP_SCHEME}://provider`;

export const providerSignIn: ProviderSignIn = {
  supportsApple: Platform.OS === 'ios',

  async prepare() {
    if (Platform.OS === 'android') await WebBrowser.warmUpAsync();
  },

  async askForTicket(provider) {
    const page = await providerPage(provider, RETURN_ADDRESS);
    // Ephemeral, so that nothing of the provider's session is left to be ended at sign-out.
    const result = await WebBrowser.openAuthSessionAsync(page, RETURN_ADDRESS, {
      preferEphemeralSession: true,
    });
    return result.type === 'success'
      ? (new URL(result.url).searchParams.get('ticket') ?? undefined)
      : undefined;
  },
};
