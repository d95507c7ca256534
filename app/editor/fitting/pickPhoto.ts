import { getMedia, MediaSource, showPickerFailure } from '../../core/media/picking';
import type { PickerSettings } from '../../platform/media/PickedMedia';

/** The file of a photo from the library; nothing when the user chose none. */
export const pickPhoto = (settings: PickerSettings): Promise<string | undefined> =>
  getMedia(settings, MediaSource.Library).then(
    ({ path }) => path,
    (failure: unknown) => void showPickerFailure(failure),
  );
