import { logError } from '../../core/errors/logError';
import type { Size } from '../../core/geometry';
import { postScreenshotSettings, thumbPostScreenshotSettings } from '../../core/media/sharing';
import type { CapturedView } from '../../platform/media/captureParts';
import { captureView } from '../../platform/media/captureView';
import { pictures } from '../../platform/media/pictures';

export type PanelRef = CapturedView;
export type PictureFormat = 'png' | 'jpg';

export const capturePanel = (panel: PanelRef, format: PictureFormat, without?: 'logo'[]): Promise<string> =>
  captureView(panel, { ...(format === 'jpg' && postScreenshotSettings), without });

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
