import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';
import { localCopy } from '../files/localCopy';
import { mediaFailures } from './PickedMedia';

export interface PhotoLibrary {
  /** Only Android asks. */
  requestReadPermission(): Promise<boolean>;
  /** Takes a stored file or a web address, and answers its id in the library. A browser downloads it, and has none. */
  save(uri: string): Promise<string | undefined>;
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

export const photoLibrary: PhotoLibrary = {
  async requestReadPermission() {
    if (Platform.OS !== 'android') return true;
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const permission =
      Platform.Version >= ANDROID_13 ? PERMISSIONS.READ_MEDIA_IMAGES : PERMISSIONS.READ_EXTERNAL_STORAGE;
    if (await PermissionsAndroid.check(permission)) return true;
    return (await PermissionsAndroid.request(permission)) === RESULTS.GRANTED;
  },

  async save(uri) {
    await requestWritePermission();
    return (await Asset.create(await localCopy(uri))).id;
  },
};
