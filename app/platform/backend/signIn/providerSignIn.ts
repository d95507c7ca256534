import * as WebBrowser from 'expo-web-browser';
import { Platform } from 'react-native';

import { APP_SCHEME, type Provider } from '../protocol';
import { providerPage } from './providerPage';

const RETURN_ADDRESS = `${APP_SCHEME}://provider`;

/** The dialogs in which Google, Facebook and Apple vouch for a user. */
export const providerSignIn = {
  supportsApple: Platform.OS === 'ios',

  /** Makes the first dialog open faster. */
  async prepare(): Promise<void> {
    if (Platform.OS === 'android') await WebBrowser.warmUpAsync();
  },

  /** Answers the provider's ticket, or nothing when the user cancels. Fails when the provider can't be reached. */
  async askForTicket(provider: Provider): Promise<string | undefined> {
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
