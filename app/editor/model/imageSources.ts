import { RemoteImage } from '../../core/media/RemoteImage';
import { editorPictures, texturePicture } from './pictures';

/** The width and height of a face whose size isn't known. */
export const DefaultPlayerFaceSize = 350;

/**
 * A picture that ships with the app. Documents store its `key` and `id`, because its asset number changes
 * with each build.
 */
export class BundleImage {
  readonly imageSource: number;
  readonly key: string;
  readonly id: string;

  constructor(picture: number, key: string, id: string) {
    this.imageSource = picture;
    this.key = key;
    this.id = id;
  }
}

export type ImageSource = RemoteImage | BundleImage;

/** An unknown key gives the default picture. */
export function serializableImage(key: string, id: string): BundleImage {
  if (key === 'texture') return new BundleImage(texturePicture(id), key, id);
  if (key === 'firstOwner') return new BundleImage(editorPictures.firstOwner, key, id);
  return new BundleImage(editorPictures.defaultPicture, 'default', '0');
}

export const defaultImage = (): BundleImage => serializableImage('default', '0');

/** An empty string for a picture that ships with the app. */
export const uriFromImageSource = (source: ImageSource | undefined): string =>
  source instanceof RemoteImage ? source.uri : '';
