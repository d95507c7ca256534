import { browserDownload, namedFile } from '../files/browserDownload';
import type * as Phones from './photoLibrary';

export const photoLibrary: typeof Phones.photoLibrary = {
  canList: false,
  requestReadPermission: async () => true,
  recentPhotos: async () => [],
  fileOf: () => Promise.reject(new Error('A browser has no photo library')),
  save: async (uri) => void browserDownload(await namedFile(uri)),
};
