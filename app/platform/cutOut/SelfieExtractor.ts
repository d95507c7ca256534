import { requireNativeModule } from 'expo';

import { BackendError } from '../backend/serverCall';
import { files } from '../files/files';
import { pictures } from '../media/pictures';
import { MAX_SIDE } from './cutOut';

/** `modules/selfie-extractor`. Takes `file://` names, and answers whether somebody is in the photo. */
interface NativeExtractor {
  cutOut(photo: string, target: string): Promise<boolean>;
}

/** Cuts the person out of a photo on the device itself, without the server. */
export const SelfieExtractor = {
  /** A photo is being chosen that may have to be cut out. The system has its model at hand. */
  prepare(): void {},

  /** Rejects where nobody is in the photo. */
  async extractSelfie(uri: string): Promise<{ path: string }> {
    const size = await pictures.measure(uri, MAX_SIDE);
    // Upright, and small enough for any phone's memory.
    const photo = await pictures.redraw(uri, { size, format: 'png', quality: 1 });
    const path = files.newName('png');
    const found = await requireNativeModule<NativeExtractor>('SelfieExtractor')
      .cutOut(photo.path, path)
      .finally(() => files.remove(photo.path));
    if (!found) throw new BackendError('no-person', 'Nobody is in the photo.');
    return { path };
  },
};
