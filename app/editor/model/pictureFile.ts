import { loadImage } from '../../platform/drawing/loadImage';
import { files } from '../../platform/files/files';
import { type ImageSource, uriFromImageSource } from './imageSources';

/** Returns the picture's URI. A picture that ships with the app has none, so it is written to a file. */
export async function pictureFile(source: ImageSource): Promise<string> {
  const uri = uriFromImageSource(source);
  if (uri) return uri;
  const image = await loadImage(source.imageSource);
  return files.write(image.encodeToBytes(), 'png');
}
