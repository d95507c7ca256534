import { extensionOf } from './fileNames';
import { files } from './files';

export interface ImageCacheSettings {
  /** Below the cache directory. */
  folder: string;
  /** Of the preview shown while a picture loads. */
  blurRadius: number;
  /** 0 is no limit: drafts refer to the cached files, so none is ever evicted. */
  sizeLimit: 0;
  fadeInMs: number;
  thumbnailFadeInMs: number;
}

export const editorCacheSettings: ImageCacheSettings = {
  folder: '/editor_cache/',
  blurRadius: 15,
  sizeLimit: 0,
  fadeInMs: 1000,
  thumbnailFadeInMs: 1000,
};

/** 64-bit FNV-1a. */
function fingerprint(text: string): string {
  let hash = 0xcbf29ce484222325n;
  for (let index = 0; index < text.length; index++) {
    hash = BigInt.asUintN(64, (hash ^ BigInt(text.charCodeAt(index))) * 0x100000001b3n);
  }
  return hash.toString(16);
}

const lookups = new Map<string, Promise<string>>();

async function cachedCopy(url: string): Promise<string> {
  const uri = `${files.cacheDirectory}${imageCache.settings.folder}${fingerprint(url)}.${extensionOf(url) ?? 'png'}`;
  if (!(await files.exists(uri))) await files.downloadTo(uri, url);
  return uri;
}

export const imageCache = {
  settings: editorCacheSettings,

  configure(settings: ImageCacheSettings): void {
    imageCache.settings = settings;
  },

  /** The local copy of a remote picture, downloaded once. Rejects when it can't be had. */
  async pathFor(url: string): Promise<string> {
    if (!/^https?:/.test(url)) return url;
    const lookup = lookups.get(url) ?? cachedCopy(url).finally(() => lookups.delete(url));
    lookups.set(url, lookup);
    return lookup;
  },
};
