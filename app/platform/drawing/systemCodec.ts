import type { SkImage } from '@shopify/react-native-skia';

/** The system's way with large pictures. Both answer nothing where the engine does the work as well by itself. */
export interface SystemCodec {
  /** At most so many pixels along a side. */
  open(address: string, longestSide: number): Promise<SkImage | undefined>;
  /** The content of a picture file, with a quality from 0 to 1. */
  encode(image: SkImage, mime: string, quality: number): Promise<Blob | undefined>;
}

// A phone's engine opens any file at once, and is quick at writing one.
export const systemCodec: SystemCodec = {
  open: async () => undefined,
  encode: async () => undefined,
};
