import { Skia, type SkTypeface } from '@shopify/react-native-skia';

import { readData } from './readData';
import { LruCache } from '../LruCache';

const typefaces = new LruCache<SkTypeface>(Infinity, () => 1);

/**
 * Loads a font for `TypefaceFontProvider.registerFont`, from an imported file or a URL. Each is loaded once.
 */
export const loadTypeface = (file: string | number): Promise<SkTypeface> =>
  typefaces.get(file, async () => {
    const typeface = Skia.Typeface.MakeFreeTypeFaceFromData(await readData(file));
    if (!typeface) throw new Error('The file is no font');
    return typeface;
  });
