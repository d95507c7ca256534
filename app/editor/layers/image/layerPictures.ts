import type { SkImage } from '@shopify/react-native-skia';
import { observable, runInAction } from 'mobx';

import { loadImage } from '../../../platform/drawing/loadImage';
import { noteOutcome, useLoaded } from '../../../platform/drawing/useLoaded';
import { isWebUrl } from '../../../platform/files/fileNames';
import type { PictureState } from '../../../platform/media/captureRules';
import { pictureName } from '../../../platform/pictures/pictureName';
import { type ImageSource, uriFromImageSource } from '../../model/imageSources';

/** The result of each picture's last load. Views and menus read it, since they can't look into the canvas. */
const outcomes = observable.map<string | number | undefined, PictureState>();

/** Observable. Only a download counts as loading: for a file on the device, a spinner would just flash. */
export function pictureState(source: ImageSource): PictureState {
  const initial = isWebUrl(uriFromImageSource(source)) ? 'loading' : 'shown';
  return outcomes.get(pictureName(source.imageSource)) ?? initial;
}

export function loadLayerPicture({ imageSource }: ImageSource): Promise<SkImage> {
  const note = (state: PictureState) => runInAction(() => outcomes.set(pictureName(imageSource), state));
  const loading = loadImage(imageSource);
  // Lets `useLoaded` return a picture that has loaded already at once. Otherwise the layer would flicker.
  void noteOutcome(loading);
  loading.then(
    () => note('shown'),
    () => note('missing'),
  );
  return loading;
}

export const useLayerPicture = (source: ImageSource): SkImage | undefined =>
  useLoaded(`picture ${pictureName(source.imageSource)}`, () => loadLayerPicture(source));
