import { Asset, AssetField, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

import { mediaTypeOf } from '../files/fileNames';
import { localCopy } from '../files/localCopy';
import { mediaFailures, type PickedMedia, type PixelSize } from './PickedMedia';
import { pictures } from './pictures';

export interface LibraryPhoto extends PixelSize {
  /** A `Picture` shows it. For all else, ask `fileOf`. */
  uri: string;
}

const ANDROID_11 = 30;
const ANDROID_13 = 33;

async function requestWritePermission(): Promise<void> {
  // From Android 11 on, any app may add pictures of its own.
  if (Platform.OS === 'android' && Platform.Version >= ANDROID_11) return;
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  if (!granted)
    throw new Error(
      Platform.OS === 'ios' ? mediaFailures.savingRefusedIos : mediaFailures.savingRefusedAndroid,
    );
}

export const photoLibrary = {
  /** A browser can't: it only has the file dialog. */
  canList: true,

  /** Only Android asks. */
  async requestReadPermission(): Promise<boolean> {
    if (Platform.OS !== 'android') return true;
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const permission =
      Platform.Version >= ANDROID_13 ? PERMISSIONS.READ_MEDIA_IMAGES : PERMISSIONS.READ_EXTERNAL_STORAGE;
    // Who lets the app see only some photos has answered too, and would be asked again each time.
    for (const answer of [permission, PERMISSIONS.READ_MEDIA_VISUAL_USER_SELECTED])
      if (await PermissionsAndroid.check(answer)) return true;
    return (await PermissionsAndroid.request(permission)) === RESULTS.GRANTED;
  },

  /** The newest first. Rejects when the user refuses access; a browser knows of none. */
  async recentPhotos(count: number): Promise<LibraryPhoto[]> {
    // Android has been asked by `requestReadPermission`.
    if (Platform.OS === 'ios' && !(await requestPermissionsAsync(false, ['photo'])).granted)
      throw new Error(mediaFailures.pickerRefused);
    // On Android, screenshots and downloads have no time of creation.
    const time = Platform.OS === 'android' ? AssetField.MODIFICATION_TIME : AssetField.CREATION_TIME;
    const found = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: time, ascending: false })
      .limit(count)
      .exeForMetadata();
    return found.map(({ id, width, height }) => ({ uri: id, width: width ?? 0, height: height ?? 0 }));
  },

  /** A stored copy, which a draft can still open when access to the library has ended. */
  async fileOf({ uri }: LibraryPhoto): Promise<PickedMedia> {
    const original = await new Asset(uri).getUri();
    // Drawn anew, it stands upright and is in a format that every other device can show.
    const format = mediaTypeOf(original) === 'image/png' ? 'png' : 'jpg';
    return pictures.redraw(original, { size: await pictures.measure(original), format, quality: 0.9 });
  },

  /** Takes a stored file or a web address, and answers its id in the library. A browser downloads it, and has none. */
  async save(uri: string): Promise<string | undefined> {
    await requestWritePermission();
    return (await Asset.create(await localCopy(uri))).id;
  },
};
