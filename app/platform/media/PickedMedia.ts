export interface PixelSize {
  width: number;
  height: number;
}

export interface PixelRect extends PixelSize {
  x: number;
  y: number;
}

export interface PickedMedia extends PixelSize {
  /** A stored file's name. */
  path: string;
  mime: string;
}

/** Files of any other kind may have clear parts. */
export const photoTypes = ['image/jpeg', 'image/heic', 'image/heif'];

export interface PickerSettings {
  cropping?: boolean;
  /** In pixels. A crop of fixed shape comes out in exactly this size; any other picture at most in it. */
  width?: number;
  height?: number;
  freeStyleCropEnabled?: boolean;
  forceJpg?: boolean;
  /** From 0 to 1. */
  compressImageQuality?: number;
  cropperChooseText: string;
  cropperCancelText: string;
  loadingLabelText: string;
  cropperToolbarTitle: string;
}

/** Callers tell failures apart by these exact messages. */
export const mediaFailures = {
  cancelled: 'User cancelled image selection',
  pickerRefused: 'Required permission missing',
  cameraRefused: 'Camera permission missing',
  savingRefusedIos: 'Access to photo library was denied',
  savingRefusedAndroid: 'Permission denied',
} as const;
