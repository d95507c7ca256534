import { loadData, type SkData, Skia } from '@shopify/react-native-skia';

import { hasScheme } from '../files/fileNames';
import { files } from '../files/files';
import { imageCache } from '../files/imageCache';

/** The content of an imported file, of a stored one, or of a web address by way of the cache. */
export async function readData(name: string | number): Promise<SkData> {
  if (typeof name === 'number' || !hasScheme(name)) return (await loadData(name, (data) => data))!;
  return Skia.Data.fromBytes(await files.read(await imageCache.pathFor(name)));
}
