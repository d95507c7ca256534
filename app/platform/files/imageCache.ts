import { fingerprint } from '../fingerprint';
import { extensionOf, isWebUrl } from './fileNames';
import { files } from './files';

/** A folder of the cache directory. Drafts refer to its files, so there is no limit to its size. */
const FOLDER = '/editor_cache/';

/**
 * Each file's name ends with the period of its download. Files of the current and the previous period are
 * used, and older ones are outdated. Otherwise the pictures of all notifications would stay on the device for
 * ever.
 */
const PERIOD_MS = 60 * 24 * 60 * 60 * 1000;
const period = () => Math.floor(Date.now() / PERIOD_MS);

const lookups = new Map<string, Promise<string>>();

async function cachedCopy(url: string): Promise<string> {
  const uriOf = (downloaded: number) =>
    `${files.cacheDirectory}${FOLDER}${fingerprint(url)}_${downloaded}.${extensionOf(url) ?? 'png'}`;
  const [uri, earlier] = [uriOf(period()), uriOf(period() - 1)];
  if (await files.exists(earlier)) return earlier;
  if (!(await files.exists(uri))) await files.downloadTo(uri, url);
  return uri;
}

export const imageCache = {
  /** Returns the local copy of a remote picture, which is downloaded again after some months. */
  async pathFor(url: string): Promise<string> {
    if (!isWebUrl(url)) return url;
    const lookup = lookups.get(url) ?? cachedCopy(url).finally(() => lookups.delete(url));
    lookups.set(url, lookup);
    return lookup;
  },

  /** The copies that `pathFor` no longer returns. A draft may still refer to one. */
  async outdated(): Promise<string[]> {
    const uris = await files.listFolder(FOLDER);
    return uris.filter((uri) => Number(/_(\d+)\.\w+$/.exec(uri)?.[1]) < period() - 1);
  },
};
