import { browserDownload, namedFile } from '../files/browserDownload';
import type { PhotoLibrary } from './photoLibrary';

export const photoLibrary: PhotoLibrary = {
  canList: false,
  requestReadPermission: async () => true,
  recentPhotos: async () => [],
  fileOf: () => Promise.reject(new Error('A browser has no photo library')),
  save: async (uri) => void browserDownload(await namedFile(uri)),
};
