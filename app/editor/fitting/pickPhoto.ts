import { logError } from '../../core/errors/logError';
import { getMedia, MediaSource } from '../../core/media/picking';
import { mediaFailures, type PickerSettings } from '../../platform/media/PickedMedia';

/** The file of a photo from the library; nothing when the user chose none. */
export async function pickPhoto(settings: PickerSettings): Promise<string | undefined> {
  try {
    return (await getMedia(settings, MediaSource.Library)).path;
  } catch (failure) {
    if ((failure as Error).message !== mediaFailures.cancelled) logError('Unable to get image', failure);
    return undefined;
  }
}
