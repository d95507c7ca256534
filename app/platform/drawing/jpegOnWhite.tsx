import { Image, Skia } from '@shopify/react-native-skia';

import { files } from '../files/files';
import type { PickedMedia } from '../media/PickedMedia';
import { drawToFile } from './drawStill';
import { readData } from './readData';

/** Replaces a stored PNG with a JPEG on white. Android's own encoder makes transparent parts black. */
export async function jpegOnWhite(png: string, quality: number): Promise<PickedMedia> {
  const image = Skia.Image.MakeImageFromEncoded(await readData(png));
  if (!image) throw new Error('The file is no picture');
  const size = { width: image.width(), height: image.height() };
  try {
    const scene = <Image image={image} x={0} y={0} {...size} fit="fill" />;
    return await drawToFile(scene, { ...size, format: 'jpg', quality });
  } finally {
    image.dispose();
    await files.remove(png);
  }
}
