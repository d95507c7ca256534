import { PixelRatio } from 'react-native';

import { jpegOnWhite } from '../drawing/jpegOnWhite';
import { pictureStates } from '../pictures/awaitedPictures';
import { type CapturedView, partsInside, screenDrawn, untilComplete } from './captureParts';
import { type CaptureSettings, capturedSize } from './captureRules';
import { copyOfScreen } from './copyOfScreen';

export type { CapturedView };

/**
 * Stores a picture of a view and resolves with the file's name. It waits for the pictures inside, and rejects when
 * one is missing. It takes up to a second: show that the app is busy, and leave the screen only afterwards.
 */
export async function captureView(view: CapturedView, settings: CaptureSettings = {}): Promise<string> {
  const node = view.current;
  if (!node) throw new Error('The view to capture is gone');
  await untilComplete(node, () => pictureStates(node));

  const { format = 'png', quality = 1 } = settings;
  const size = capturedSize(
    { width: node.offsetWidth, height: node.offsetHeight },
    settings,
    PixelRatio.get(),
  );
  const leftOut = partsInside(node).filter((part) => part.isLeftOut?.(settings));
  for (const part of leftOut) part.setHidden?.(true);
  try {
    if (leftOut.length > 0) await screenDrawn();
    const path = await copyOfScreen(view, size);
    return format === 'jpg' ? (await jpegOnWhite(path, quality)).path : path;
  } finally {
    for (const part of leftOut) part.setHidden?.(false);
  }
}
