import sharp from 'sharp';

export function plainPicture(
  width: number,
  height: number,
  format: 'png' | 'jpeg' | 'webp' | 'avif' = 'png',
): Promise<Buffer> {
  return sharp({ create: { width, height, channels: 3, background: 'green' } })
    .toFormat(format)
    .toBuffer();
}
