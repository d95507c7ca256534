import { browserDownload, namedFile } from '../files/browserDownload';
import type { PhotoLibrary } from './photoLibrary';

export const photoLibrary: PhotoLibrary = {
  requestReadPermission: async () => true,
  save: async (uri) => void browserDownload(await namedFile(uri)),
};
