import { madeAt, mediaTypeOf, newFileName } from './fileNames';
import type * as Phones from './files';
import { blobOf, isStoredName, storedFiles } from './storedFiles';

const objectUrls = new Map<string, string>();

function forgetObjectUrl(uri: string): void {
  const url = objectUrls.get(uri);
  if (url) URL.revokeObjectURL(url);
  objectUrls.delete(uri);
}

export const files: typeof Phones.files = {
  cacheDirectory: 'file:///cache',

  newName: (extension) => `${files.cacheDirectory}/${newFileName(extension)}`,

  madeBefore: async (time) => (await storedFiles.keys()).filter((uri) => (madeAt(uri) ?? Infinity) < time),

  listFolder: async (path) =>
    (await storedFiles.keys()).filter((uri) => uri.startsWith(`${files.cacheDirectory}${path}`)),

  async write(content, extension) {
    const uri = files.newName(extension);
    await files.writeTo(uri, content);
    return uri;
  },

  async writeTo(uri, content) {
    // Copies the bytes. Otherwise a file that the user picked would be read from the disk again later.
    const bytes = content instanceof Blob ? await content.arrayBuffer() : content.slice().buffer;
    const type = (content instanceof Blob && content.type) || (mediaTypeOf(uri) ?? '');
    await storedFiles.set(uri, { bytes, type });
    forgetObjectUrl(uri);
  },

  read: async (uri) => new Uint8Array(await (await blobOf(uri)).arrayBuffer()),
  downloadTo: async (uri, url) => files.writeTo(uri, await blobOf(url)),
  exists: async (uri) => (await storedFiles.get(uri)) !== undefined,

  async remove(uri) {
    await storedFiles.remove(uri);
    forgetObjectUrl(uri);
  },

  async resolve(uri) {
    const known = files.resolveNow(uri);
    if (known !== undefined) return known;
    const blob = await blobOf(uri);
    const url = objectUrls.get(uri) ?? URL.createObjectURL(blob);
    objectUrls.set(uri, url);
    return url;
  },

  resolveNow: (uri) => (isStoredName(uri) ? objectUrls.get(uri) : uri),
};
