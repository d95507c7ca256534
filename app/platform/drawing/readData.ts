import { loadData, type SkData, Skia } from '@shopify/react-native-skia';

import { hasScheme } from '../files/fileNames';
import { files } from '../files/files';
import { imageCache } from '../files/imageCache';

/** Reads an imported file, a stored file, or a URL through the `imageCache`. */
export async function readData(name: string | number): Promise<SkData> {
  // A bare path is a stored file on phones, but an imported file in the browser.
  const isImported = typeof name === 'number' || !hasScheme(files.resolveNow(name) ?? name);
  if (isImported) return (await loadData(name, (data) => data))!;
  return Skia.Data.fromBytes(await files.read(await imageCache.pathFor(name)));
}
