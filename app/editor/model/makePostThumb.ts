import { logError } from '../../core/errors/logError';
import type { Size } from '../../core/geometry';
import { thumbPostScreenshotSettings } from '../../core/media/sharing';
import { pictures } from '../../platform/media/pictures';

/** A third of the panel's size. Where that fails, the picture itself serves. */
export async function makePostThumb(panel: Size, address: string): Promise<string> {
  const { width, height, ...encoding } = thumbPostScreenshotSettings(panel.width, panel.height);
  try {
    return (await pictures.redraw(address, { size: { width, height }, ...encoding })).path;
  } catch (failure) {
    logError('Unable to resize image', failure);
    return address;
  }
}
