import { captureDensity } from '../../platform/media/captureDensity';
import { share } from '../../platform/media/share';
import { showOutcome } from '../errors/showOutcome';
import { downloadImage } from './downloads';

/** The part of the editor's document that saving and sharing need. */
export interface CapturableDocument {
  /** True while the document has no layers. */
  readonly canPost: boolean;
  shareScreen(format: 'jpg' | 'png', thumbnail?: boolean, useBackground?: boolean): Promise<{ uri: string }>;
}

export const postScreenshotSettings = { format: 'jpg', quality: 0.8 } as const;

export const thumbPostScreenshotSettings = (width: number, height: number) => ({
  ...postScreenshotSettings,
  width: Math.round((width / 3) * captureDensity),
  height: Math.round((height / 3) * captureDensity),
});

const shareFile = (url: string) => share.file(url, { title: 'Share file' });

const showShared = (sharing: Promise<void>) =>
  showOutcome('Unable to share file', sharing, { errorTitle: 'Ooops' });

const showSaved = (saving: Promise<void>) =>
  showOutcome('Unable to save file', saving, { errorTitle: 'Ooops' });

export const shareImage = (url: string) => showShared(shareFile(url));

export const saveImageLocally = (url: string) => showSaved(downloadImage(url));

export const shareScreen = (document: CapturableDocument) =>
  showShared(document.shareScreen('jpg').then(({ uri }) => shareFile(uri)));

export function saveScreenshot(document: CapturableDocument, format: string): Promise<boolean> {
  // A photo without layers is saved as its own file: each capture would cost it sharpness.
  const capture = document.shareScreen(format === 'jpg' ? 'jpg' : 'png', false, document.canPost);
  return showSaved(capture.then(({ uri }) => downloadImage(uri)));
}
