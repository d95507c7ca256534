import * as ImagePicker from 'expo-image-picker';
import { expect, test, vi } from 'vitest';

import { photoSources } from './photoSources.ts';

vi.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: vi.fn(() => new Promise(() => {})),
  launchImageLibraryAsync: vi.fn(),
  getPendingResultAsync: async () => ({ assets: [{ uri: 'file:///photo.jpg', width: 3, height: 4 }] }),
  UIImagePickerPreferredAssetRepresentationMode: {},
}));

test('only a photo from the camera survives the end of the app, and it is returned once', async () => {
  expect(await photoSources.lost()).toBeUndefined();
  void photoSources.camera();
  await vi.waitFor(() => expect(ImagePicker.launchCameraAsync).toHaveBeenCalled(), { timeout: 20_000 });
  expect(await photoSources.lost()).toMatchObject({ path: 'file:///photo.jpg', mime: 'image/jpeg' });
  expect(await photoSources.lost()).toBeUndefined();
});

test('a HEIC photo has the right type, although its copy is called ".jpeg"', async () => {
  const asset = { uri: 'file:///copy.jpeg', mimeType: 'image/heic', width: 3, height: 4 };
  vi.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect((await photoSources.library()).mime).toBe('image/heic');
});
