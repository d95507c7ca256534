import type { SkImage } from '@shopify/react-native-skia';

/**
 * The browser's own decoder and encoder, for large pictures. Both functions resolve with undefined if Skia
 * should do the work.
 */
export interface SystemCodec {
  /** Shrinks the picture to at most `longestSide` pixels. */
  open(url: string, longestSide: number): Promise<SkImage | undefined>;
  /** Returns the content of a picture file. `quality` is from 0 to 1. */
  encode(image: SkImage, mime: string, quality: number): Promise<Blob | undefined>;
}

// On phones Skia is fast enough for any file.
export const systemCodec: SystemCodec = {
  open: async () => undefined,
  encode: async () => undefined,
};
