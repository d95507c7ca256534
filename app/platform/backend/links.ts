import { deepLinks } from '../otherApps/deepLinks';
import { authClient } from './signIn/auth';
import { type LinkRequest, SHORT_LINK_PATH } from './protocol';
import { serverCall } from './serverCall';

/** A link that opened the app. The query of `url` says what to show. */
export interface OpenedLink {
  url: string;
}

const shortLinkCode = new RegExp(`^\\w+://[^/]*${SHORT_LINK_PATH}/(\\w+)$`);

async function linkAt(url: string | undefined): Promise<OpenedLink | undefined> {
  const code = url?.match(shortLinkCode)?.[1];
  if (code) return { url: (await serverCall('/links/resolve', { code })).link };
  // The ticket from a provider's sign-in page also arrives as a deep link, but opens no screen.
  return url?.includes('?') && !/[?&]ticket=/.test(url) ? { url } : undefined;
}

export const links = {
  async shorten(request: LinkRequest): Promise<string> {
    return (await authClient.call('/links/create', request)).url;
  },

  /** Call it only once: the link must not open again for the next account that signs in. */
  async takeLaunching(): Promise<OpenedLink | undefined> {
    return linkAt(await deepLinks.takeLaunching());
  },

  onOpen(listener: (link: OpenedLink) => void, onFailure: (error: unknown) => void): () => void {
    return deepLinks.onOpen((url) => {
      linkAt(url).then((link) => link && listener(link), onFailure);
    });
  },
};
