import * as WebBrowser from 'expo-web-browser';
import { Platform } from 'react-native';

import { APP_SCHEME, type Provider } from '../protocol';
import { providerPage } from './providerPage';

const RETURN_ADDRESS = `${APP_SCHEME}://provider`;

/** The sign-in dialogs of Google, Facebook and Apple. */
export const providerSignIn = {
  supportsApple: Platform.OS === 'ios',

  /** Makes the first dialog open faster. */
  async prepare(): Promise<void> {
    if (Platform.OS === 'android') await WebBrowser.warmUpAsync();
  },

  /**
   * Resolves with the provider's ticket, or undefined if the user cancels. Rejects if the page doesn't load.
   */
  async askForTicket(provider: Provider): Promise<string | undefined> {
    const page = await providerPage(provider, RETURN_ADDRESS);
    // An ephemeral session leaves no cookies, so there is no provider's session to end at sign-out.
    const result = await WebBrowser.openAuthSessionAsync(page, RETURN_ADDRESS, {
      preferEphemeralSession: true,
    });
    return result.type === 'success'
      ? (new URL(result.url).searchParams.get('ticket') ?? undefined)
      : undefined;
  },
};
