import { files } from '../files/files';
import type { preloadPicture as native } from './preloadPicture';

export const preloadPicture: typeof native = (uri) =>
  files
    .resolve(uri)
    .then((src) => Object.assign(new Image(), { src }).decode())
    .catch(() => undefined);
