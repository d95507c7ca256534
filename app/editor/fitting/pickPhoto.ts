import { getMedia, MediaSource, showPickerFailure } from '../../core/media/picking';
import type { PickerSettings } from '../../platform/media/PickedMedia';

/** Lets the user pick a photo from the library. Resolves to its path, or to undefined if they pick none. */
export const pickPhoto = (settings: PickerSettings): Promise<string | undefined> =>
  getMedia(settings, MediaSource.Library).then(
    ({ path }) => path,
    (failure: unknown) => void showPickerFailure(failure),
  );
