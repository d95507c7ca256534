import { loadImage } from '../../platform/drawing/loadImage';
import { files } from '../../platform/files/files';
import { type ImageSource, uriFromImageSource } from './imageSources';

/** The address of the picture itself. One that ships with the app has none, so it gets a file. */
export async function pictureFile(source: ImageSource): Promise<string> {
  const address = uriFromImageSource(source);
  if (address) return address;
  const image = await loadImage(source.imageSource);
  return files.write(image.encodeToBytes(), 'png');
}
