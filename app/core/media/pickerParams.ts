import { Dimensions } from 'react-native';

import { tr } from '../../i18n/tr';
import { captureDensity } from '../../platform/media/captureDensity';
import type { PickerSettings } from '../../platform/media/PickedMedia';

export const postImageRatio = 1;
export const landscapeVideoRatio = 1.775;

const windowPixels = Math.round(Dimensions.get('window').width * captureDensity);
/** In pixels: enough for a picture that fills the screen's width. */
export const windowSquare = { width: windowPixels, height: windowPixels };

const photo: PickerSettings = {
  compressImageQuality: 1,
  cropperChooseText: tr('common.camera.cropperChooseText'),
  cropperCancelText: tr('common.camera.cropperCancelText'),
  loadingLabelText: tr('common.camera.loadingLabelText'),
  cropperToolbarTitle: tr('common.camera.cropperToolbarTitle'),
};

export function avatarPickerParams(width: number, height: number): PickerSettings {
  return { ...photo, cropping: true, width, height, forceJpg: true, compressImageQuality: 0.8 };
}

export function photoPickerParams(width: number, height: number, cropping = true): PickerSettings {
  return { ...photo, cropping, width, height };
}

export function postPhotoPickerParams(originalQuality: boolean): PickerSettings {
  return originalQuality ? photo : { ...photo, forceJpg: true, compressImageQuality: 0.8 };
}

export const originalImagePickerParams = (): PickerSettings => ({ ...photo, cropping: false });
export const imagePickerParams: PickerSettings = { ...photo, cropping: false, ...windowSquare };
export const backgroundImagePickerParams: PickerSettings = { ...photo, freeStyleCropEnabled: true };
export const freeSizeImagePickerParams: PickerSettings = {
  ...photo,
  cropping: true,
  freeStyleCropEnabled: true,
};
export const cropParams: PickerSettings = {
  ...photo,
  cropping: true,
  freeStyleCropEnabled: true,
  ...windowSquare,
};
