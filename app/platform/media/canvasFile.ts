import { files } from '../files/files';
import type { PickedMedia, PixelRect } from './PickedMedia';
import type { Redrawing } from './pictures';

/** For the browser: stores a part of a loaded picture, or of a video's current frame, as a new file. */
export async function canvasFile(
  source: CanvasImageSource,
  { crop, size, format, quality }: Redrawing & { crop: PixelRect },
): Promise<PickedMedia> {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The picture is too large to draw');
  if (format === 'jpg') {
    // JPEG has no transparency and would show transparent pixels as black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, size.width, size.height);
  }
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, crop.x, crop.y, crop.width, crop.height, 0, 0, size.width, size.height);
  const mime = format === 'jpg' ? 'image/jpeg' : 'image/png';
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, mime, quality));
  if (!blob) throw new Error('The picture could not be encoded');
  return { path: await files.write(blob, format), mime, width: size.width, height: size.height };
}
