import type { SkImage } from '@shopify/react-native-skia';

/** Both answer nothing where the engine does the work by itself. */
export interface PhotoWorker {
  /** A large photo, at most so many pixels along a side. */
  unpack(address: string, longestSide: number): Promise<SkImage | undefined>;
  /** The content of a picture file, with a quality from 0 to 1. */
  pack(image: SkImage, mime: string, quality: number): Promise<Blob | undefined>;
}

// A phone's engine opens any file at once, and is quick at writing one.
export const photoWorker: PhotoWorker = {
  unpack: async () => undefined,
  pack: async () => undefined,
};
