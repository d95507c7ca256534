import { isIosBrowser } from '../device/browserKind';
import { browserDownload, namedFile } from '../files/browserDownload';
import { tryToShareFile } from './browserShareSheet';
import type * as Phones from './photoLibrary';

export const photoLibrary: typeof Phones.photoLibrary = {
  canList: false,
  requestReadPermission: async () => true,
  recentPhotos: async () => [],
  fileOf: () => Promise.reject(new Error('A browser has no photo library')),

  async save(uri) {
    const file = await namedFile(uri);
    // On iPhones and iPads, only the share sheet leads to the photos.
    if (!isIosBrowser() || !(await tryToShareFile(file))) browserDownload(file);
    return undefined;
  },
};
