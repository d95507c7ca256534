import { AlphaType, ColorType, type SkImage } from '@shopify/react-native-skia';

/** Four bytes a pixel: red, green, blue and alpha. The image is disposed of. */
export function takePixels(image: SkImage) {
  const size = { width: image.width(), height: image.height() };
  const pixels = image.readPixels(0, 0, {
    ...size,
    colorType: ColorType.RGBA_8888,
    alphaType: AlphaType.Unpremul,
  });
  image.dispose();
  if (!pixels) throw new Error('The picture could not be read');
  return { size, pixels };
}
