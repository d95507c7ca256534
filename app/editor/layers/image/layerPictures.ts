import type { SkImage } from '@shopify/react-native-skia';
import { observable, runInAction } from 'mobx';

import { loadImage } from '../../../platform/drawing/loadImage';
import { noteOutcome, useLoaded } from '../../../platform/drawing/useLoaded';
import { isWebUrl } from '../../../platform/files/fileNames';
import type { PictureState } from '../../../platform/media/captureRules';
import { pictureName } from '../../../platform/pictures/pictureName';
import { type ImageSource, uriFromImageSource } from '../../model/imageSources';

/** How the canvas's last try ended, for the views and menus around it, which can't see into the scene. */
const outcomes = observable.map<string | number | undefined, PictureState>();

/** Observable. Only a download counts as loading: a spinner for a file on the device would just flash. */
export function pictureState(source: ImageSource): PictureState {
  const untried = isWebUrl(uriFromImageSource(source)) ? 'loading' : 'shown';
  return outcomes.get(pictureName(source.imageSource)) ?? untried;
}

export function loadLayerPicture({ imageSource }: ImageSource): Promise<SkImage> {
  const note = (state: PictureState) => runInAction(() => outcomes.set(pictureName(imageSource), state));
  const loading = loadImage(imageSource);
  // Else a layer that gets a loaded picture would blink.
  void noteOutcome(loading);
  loading.then(
    () => note('shown'),
    () => note('missing'),
  );
  return loading;
}

export const useLayerPicture = (source: ImageSource): SkImage | undefined =>
  useLoaded(`picture ${pictureName(source.imageSource)}`, () => loadLayerPicture(source));
