import { requireNativeModule } from 'expo';

import { BackendError } from '../backend/serverCall';
import { files } from '../files/files';
import { pictures } from '../media/pictures';
import { MAX_SIDE } from './cutOut';

/** The native module `modules/selfie-extractor`. */
interface NativeExtractor {
  /** Takes `file://` names. Resolves with false if nobody is in the photo. */
  cutOut(photo: string, target: string): Promise<boolean>;
}

/** Cuts a person out of a photo, on the device and without the server. */
export const SelfieExtractor = {
  /** Loads the model in a browser, while the user is still picking a photo. Phones have it built in. */
  prepare(): void {},

  /** Rejects if nobody is in the photo. */
  async extractSelfie(uri: string): Promise<{ path: string }> {
    const size = await pictures.measure(uri, MAX_SIDE);
    // The copy is upright, and small enough for any phone's memory.
    const photo = await pictures.redraw(uri, { size, format: 'png', quality: 1 });
    const path = files.newName('png');
    const found = await requireNativeModule<NativeExtractor>('SelfieExtractor')
      .cutOut(photo.path, path)
      .finally(() => files.remove(photo.path));
    if (!found) throw new BackendError('no-person', 'Nobody is in the photo.');
    return { path };
  },
};
