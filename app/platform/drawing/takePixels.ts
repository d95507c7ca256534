import { AlphaType, ColorType, type SkImage } from '@shopify/react-native-skia';

/** Returns four bytes for each pixel: red, green, blue and alpha. */
export function readPixels(image: SkImage) {
  const size = { width: image.width(), height: image.height() };
  const pixels = image.readPixels(0, 0, {
    ...size,
    colorType: ColorType.RGBA_8888,
    alphaType: AlphaType.Unpremul,
  });
  if (!pixels) throw new Error('The picture could not be read');
  return { size, pixels };
}

/** Whether all pixels are transparent. */
export const isClear = (image: SkImage): boolean => !readPixels(image).pixels.some(Boolean);

/** Like `readPixels`, but disposes of the image. */
export function takePixels(image: SkImage) {
  try {
    return readPixels(image);
  } finally {
    image.dispose();
  }
}
