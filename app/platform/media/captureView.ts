import { PixelRatio } from 'react-native';

import { pictureStates } from '../pictures/awaitedPictures';
import { type CapturedView, partsInside, screenDrawn, untilComplete } from './captureParts';
import { type CaptureSettings, capturedSize } from './captureRules';
import { copyOfScreen } from './copyOfScreen';

/**
 * Stores a picture of a view and resolves with the file's name. It waits for the pictures inside, and rejects when
 * one is missing. It takes a second or two: show that the app is busy, and leave the screen only afterwards.
 */
export async function captureView(view: CapturedView, settings: CaptureSettings = {}): Promise<string> {
  const node = view.current;
  if (!node) throw new Error('The view to capture is gone');
  await untilComplete(node, () => pictureStates(node));

  // Not `offsetWidth`, which is in whole points: the picture would miss the view's pixels, and each Apply blur it more.
  const points = node.getBoundingClientRect();
  const density = PixelRatio.get();
  const { format = 'png', quality = 1 } = settings;
  const copy = { ...capturedSize(points, settings, density), format, quality };
  const leftOut = partsInside(node).filter((part) => part.isLeftOut?.(settings));
  for (const part of leftOut) part.setHidden?.(true);
  try {
    if (leftOut.length > 0) await screenDrawn();
    return await copyOfScreen(view, capturedSize(points, {}, density), copy);
  } finally {
    for (const part of leftOut) part.setHidden?.(false);
  }
}
