import * as ImagePicker from 'expo-image-picker';
import { mediaTypeOf } from '../files/fileNames';
import { mediaFailures, type PickedMedia } from './PickedMedia';

/** Each gives a copy of the photo as it is, and rejects with one of `mediaFailures` when there is none. */
export interface PhotoSources {
  camera(): Promise<PickedMedia>;
  library(): Promise<PickedMedia>;
}

const options: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: 1,
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

async function photoFrom(picking: Promise<ImagePicker.ImagePickerResult>): Promise<PickedMedia> {
  const result = await picking.catch((error: { code?: string }) => {
    throw /PERMISSION/.test(error.code ?? '') ? new Error(mediaFailures.pickerRefused) : error;
  });
  const [photo] = result.assets ?? [];
  if (!photo) throw new Error(mediaFailures.cancelled);
  const mime = mediaTypeOf(photo.uri) ?? photo.mimeType ?? 'image/jpeg';
  return { path: photo.uri, mime, width: photo.width, height: photo.height };
}

export const photoSources: PhotoSources = {
  async camera() {
    const permission = await ImagePicker.requestCameraPermissionsAsync();
    if (!permission.granted) throw new Error(mediaFailures.pickerRefused);
    return photoFrom(ImagePicker.launchCameraAsync(options));
  },

  // The system's picker hands over only what the user chose, and needs no permission for that.
  library: () => photoFrom(ImagePicker.launchImageLibraryAsync(options)),
};
