import { fingerprint } from '../fingerprint';
import { extensionOf, isWebAddress } from './fileNames';
import { files } from './files';

/** Below the cache directory. Drafts refer to its files, so none is ever evicted for its size. */
const FOLDER = '/editor_cache/';

const lookups = new Map<string, Promise<string>>();

async function cachedCopy(url: string): Promise<string> {
  const uri = `${files.cacheDirectory}${FOLDER}${fingerprint(url)}.${extensionOf(url) ?? 'png'}`;
  if (!(await files.exists(uri))) await files.downloadTo(uri, url);
  return uri;
}

export const imageCache = {
  /** The local copy of a remote picture, downloaded once. Rejects when it can't be had. */
  async pathFor(url: string): Promise<string> {
    if (!isWebAddress(url)) return url;
    const lookup = lookups.get(url) ?? cachedCopy(url).finally(() => lookups.delete(url));
    lookups.set(url, lookup);
    return lookup;
  },
};
