import * as ImagePicker from 'expo-image-picker';

import { mediaTypeOf } from '../files/fileNames';
import { syncStorage } from '../storage/syncStorage';
import { mediaFailures, type PickedMedia } from './PickedMedia';

/** Also the choice from the library can outlast the app, but that photo isn't lost. */
const CAMERA_OPEN_KEY = 'cameraOpen';

const options: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: 1,
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

const photosIn = ({ assets }: ImagePicker.ImagePickerResult): PickedMedia[] =>
  (assets ?? []).map(({ uri, mimeType, width, height }) => ({
    path: uri,
    // Not by the name first: on Android a copy of a HEIC photo ends in ".jpeg".
    mime: mimeType?.replace('/jpg', '/jpeg') ?? mediaTypeOf(uri) ?? 'image/jpeg',
    width,
    height,
  }));

async function photosFrom(picking: Promise<ImagePicker.ImagePickerResult>): Promise<PickedMedia[]> {
  const result = await picking.catch((error: { code?: string }) => {
    throw /PERMISSION/.test(error.code ?? '') ? new Error(mediaFailures.pickerRefused) : error;
  });
  if (!result.assets?.length) throw new Error(mediaFailures.cancelled);
  return photosIn(result);
}

/** Each gives a copy of the photo as it is, and rejects with one of `mediaFailures` when there is none. */
export const photoSources = {
  async camera(): Promise<PickedMedia> {
    const permission = await ImagePicker.requestCameraPermissionsAsync();
    if (!permission.granted) throw new Error(mediaFailures.cameraRefused);
    syncStorage.set(CAMERA_OPEN_KEY, true);
    const photos = photosFrom(ImagePicker.launchCameraAsync(options));
    return (await photos.finally(() => syncStorage.remove(CAMERA_OPEN_KEY)))[0]!;
  },

  /** The photo over which Android ended the app to make room for the camera. It is handed out once. */
  async lost(): Promise<PickedMedia | undefined> {
    if (!syncStorage.get(CAMERA_OPEN_KEY)) return undefined;
    syncStorage.remove(CAMERA_OPEN_KEY);
    const result = await ImagePicker.getPendingResultAsync();
    return result && 'assets' in result ? photosIn(result)[0] : undefined;
  },

  // The system's picker hands over only what the user chose, and needs no permission for that.
  library: async (): Promise<PickedMedia> =>
    (await photosFrom(ImagePicker.launchImageLibraryAsync(options)))[0]!,

  /** At least one and at most `most`, in the order in which they were chosen. */
  async several(most: number): Promise<PickedMedia[]> {
    const selection = { allowsMultipleSelection: true, orderedSelection: true, selectionLimit: most };
    // Older Android pickers ignore the limit.
    return (await photosFrom(ImagePicker.launchImageLibraryAsync({ ...options, ...selection }))).slice(
      0,
      most,
    );
  },
};
