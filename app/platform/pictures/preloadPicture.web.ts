import { files } from '../files/files';
import type { preloadPicture as phoneHalf } from './preloadPicture';

export const preloadPicture: typeof phoneHalf = (uri) =>
  files
    .resolve(uri)
    .then((src) => Object.assign(new Image(), { src }).decode())
    .catch(() => undefined);
