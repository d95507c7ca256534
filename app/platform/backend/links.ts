import { deepLinks } from '../otherApps/deepLinks';
import { authClient } from './signIn/auth';
import { type LinkRequest, SHORT_LINK_PATH } from './protocol';
import { serverCall } from './serverCall';

/** A link that opened the app. The query of `url` names what to show. */
export interface OpenedLink {
  url: string;
}

const shortLinkCode = new RegExp(`^\\w+://[^/]*${SHORT_LINK_PATH}/(\\w+)$`);

async function linkAt(address: string | undefined): Promise<OpenedLink | undefined> {
  const code = address?.match(shortLinkCode)?.[1];
  if (code) return { url: (await serverCall('/links/resolve', { code })).link };
  // The ticket of a provider's page comes back under the app's scheme too, and is not for the screens.
  return address?.includes('?') && !/[?&]ticket=/.test(address) ? { url: address } : undefined;
}

export const links = {
  async shorten(request: LinkRequest): Promise<string> {
    return (await authClient.call('/links/create', request)).url;
  },

  /** Answered only once: a second account of this run must not be led there again. */
  async takeLaunching(): Promise<OpenedLink | undefined> {
    return linkAt(await deepLinks.takeLaunching());
  },

  onOpen(listener: (link: OpenedLink) => void, onFailure: (error: unknown) => void): () => void {
    return deepLinks.onOpen((address) => {
      linkAt(address).then((link) => link && listener(link), onFailure);
    });
  },
};
