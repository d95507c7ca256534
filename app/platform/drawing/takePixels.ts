import { AlphaType, ColorType, type SkImage } from '@shopify/react-native-skia';

/** Four bytes a pixel: red, green, blue and alpha. */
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

/** True if the image has nothing but transparent pixels. */
export const isClear = (image: SkImage): boolean => !readPixels(image).pixels.some(Boolean);

/** `readPixels` of an image that nobody needs any more. */
export function takePixels(image: SkImage) {
  try {
    return readPixels(image);
  } finally {
    image.dispose();
  }
}
