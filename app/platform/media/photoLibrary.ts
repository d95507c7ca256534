import { Asset, AssetField, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

import { mediaTypeOf } from '../files/fileNames';
import { localCopy } from '../files/localCopy';
import { mediaFailures, type PickedMedia, type PixelSize } from './PickedMedia';
import { pictures } from './pictures';

export interface LibraryPhoto extends PixelSize {
  /** Only for a `Picture`. For everything else, use `fileOf`. */
  uri: string;
}

const ANDROID_11 = 30;
const ANDROID_13 = 33;

async function requestWritePermission(): Promise<void> {
  // Since Android 11, apps need no permission to add pictures.
  if (Platform.OS === 'android' && Platform.Version >= ANDROID_11) return;
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  if (!granted)
    throw new Error(
      Platform.OS === 'ios' ? mediaFailures.savingRefusedIos : mediaFailures.savingRefusedAndroid,
    );
}

export const photoLibrary = {
  /** False in the browser, which has only a file dialog. */
  canList: true,

  /** Asks for permission on Android. On iOS, `recentPhotos` does it. */
  async requestReadPermission(): Promise<boolean> {
    if (Platform.OS !== 'android') return true;
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const permission =
      Platform.Version >= ANDROID_13 ? PERMISSIONS.READ_MEDIA_IMAGES : PERMISSIONS.READ_EXTERNAL_STORAGE;
    // Access to selected photos is enough. Otherwise Android would ask these users again each time.
    for (const name of [permission, PERMISSIONS.READ_MEDIA_VISUAL_USER_SELECTED])
      if (await PermissionsAndroid.check(name)) return true;
    return (await PermissionsAndroid.request(permission)) === RESULTS.GRANTED;
  },

  /** Returns the newest photos first. Rejects if the user denies access. In the browser there are none. */
  async recentPhotos(count: number): Promise<LibraryPhoto[]> {
    // On Android, `requestReadPermission` has asked already.
    if (Platform.OS === 'ios' && !(await requestPermissionsAsync(false, ['photo'])).granted)
      throw new Error(mediaFailures.pickerRefused);
    // On Android, screenshots and downloads have no creation time.
    const time = Platform.OS === 'android' ? AssetField.MODIFICATION_TIME : AssetField.CREATION_TIME;
    const found = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: time, ascending: false })
      .limit(count)
      .exeForMetadata();
    return found.map(({ id, width, height }) => ({ uri: id, width: width ?? 0, height: height ?? 0 }));
  },

  /** Stores a copy of the photo, so that a draft can still open it if the app loses access to the library. */
  async fileOf({ uri }: LibraryPhoto): Promise<PickedMedia> {
    const original = await new Asset(uri).getUri();
    // The copy is upright and has a format that every device can show.
    const format = mediaTypeOf(original) === 'image/png' ? 'png' : 'jpg';
    return pictures.redraw(original, { size: await pictures.measure(original), format, quality: 0.9 });
  },

  /**
   * Saves a stored file or a URL to the library and returns its id. In the browser there is no id, and it
   * rejects with `mediaFailures.cancelled` if the user closes the share sheet.
   */
  async save(uri: string): Promise<string | undefined> {
    await requestWritePermission();
    return (await Asset.create(await localCopy(uri))).id;
  },
};
