import { BackendError } from '../backend/serverCall';
import { files } from '../files/files';
import { imageCache } from '../files/imageCache';
import { blobOf } from '../files/storedFiles';
import type * as Phones from './SelfieExtractor';

/** The first call loads the code, TensorFlow.js and the model. */
const cutOut = async (photo?: Blob) => (await import('./browserCutOut')).cutOut(photo);

export const SelfieExtractor: typeof Phones.SelfieExtractor = {
  // If this fails, `extractSelfie` loads everything again.
  prepare: () => void cutOut().catch(() => {}),

  async extractSelfie(uri) {
    const picture = await cutOut(await blobOf(await imageCache.pathFor(uri)));
    if (!picture) throw new BackendError('no-person', 'Nobody is in the photo.');
    return { path: await files.write(picture, 'png') };
  },
};
