import { tr } from '../../i18n/tr';
import { captureDensity } from '../../platform/media/captureDensity';
import { share } from '../../platform/media/share';
import { showError, showSuccess } from '../errors/flashMessages';
import { logError } from '../errors/logError';
import { downloadImage } from './downloads';

/** What saving and sharing need of the editor's document. */
export interface CapturableDocument {
  /** True while it holds nothing but its background. */
  readonly canPost: boolean;
  shareScreen(format: 'jpg' | 'png', thumbnail?: boolean, useBackground?: boolean): Promise<{ uri: string }>;
}

export const postScreenshotSettings = { format: 'jpg', quality: 0.8 } as const;

export const thumbPostScreenshotSettings = (width: number, height: number) => ({
  ...postScreenshotSettings,
  width: Math.round((width / 3) * captureDensity),
  height: Math.round((height / 3) * captureDensity),
});

/** Tells the user how it ended, and answers whether it succeeded. */
async function reported(context: string, work: () => Promise<void>): Promise<boolean> {
  try {
    await work();
    showSuccess(tr('common.wellDone'));
    return true;
  } catch (failure) {
    logError(context, failure);
    showError('Ooops', tr('errors.tryAgain'));
    return false;
  }
}

const shareFile = (url: string) => share.file(url, { title: 'Share file' });

export const shareImage = (url: string) => reported('Unable to share file', () => shareFile(url));

export const saveImageLocally = (url: string) => reported('Unable to save file', () => downloadImage(url));

export const shareScreen = (document: CapturableDocument) =>
  reported('Unable to share file', async () => shareFile((await document.shareScreen('jpg')).uri));

export const saveScreenshot = (document: CapturableDocument, format: string) =>
  reported('Unable to save file', async () => {
    // A photo without layers is saved as its own file: each capture would cost it sharpness.
    const { uri } = await document.shareScreen(format === 'jpg' ? 'jpg' : 'png', false, document.canPost);
    await downloadImage(uri);
  });
