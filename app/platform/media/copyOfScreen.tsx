import { makeImageFromView } from '@shopify/react-native-skia';
import { requireNativeModule } from 'expo';
import { findNodeHandle, Platform } from 'react-native';

import { drawToFile } from '../drawing/drawStill';
import { jpegOnWhite } from '../drawing/jpegOnWhite';
import { SmoothImage } from '../drawing/SmoothImage';
import { isClear } from '../drawing/takePixels';
import { files } from '../files/files';
import type { CapturedView } from './captureParts';
import type { CaptureSettings } from './captureRules';
import type { PixelSize } from './PickedMedia';

/**
 * The native module `modules/view-capture`. Only Android needs it, because no library there can capture
 * everything in the editor's panel.
 */
interface ViewCapture {
  capture(view: number | undefined, width: number, height: number, file: string): Promise<void>;
}

type Copy = PixelSize & Required<Pick<CaptureSettings, 'format' | 'quality'>>;

async function copyOnAndroid(view: CapturedView, { width, height, format, quality }: Copy): Promise<string> {
  const path = files.newName('png');
  const { capture } = requireNativeModule<ViewCapture>('ViewCapture');
  await capture(findNodeHandle(view.current), width, height, path);
  return format === 'jpg' ? (await jpegOnWhite(path, quality)).path : path;
}

async function copyOnIos(view: CapturedView, own: PixelSize, copy: Copy): Promise<string> {
  const image = await makeImageFromView({ current: findNodeHandle(view.current) ?? null });
  if (!image) throw new Error('The view could not be captured');
  // The image may be a row of pixels larger than the view. That row is cut off: scaling would blur the rest.
  const width = (image.width() * copy.width) / own.width;
  const height = (image.height() * copy.height) / own.height;
  try {
    // For a view on a covered screen, iOS returns an empty picture and no error.
    if (isClear(image)) throw new Error('The view to capture is covered');
    const scene = <SmoothImage image={image} rect={{ x: 0, y: 0, width, height }} fit="fill" />;
    return (await drawToFile(scene, copy)).path;
  } finally {
    image.dispose();
  }
}

/** Stores a picture of a view. `own` is the view's size on the screen, in pixels. */
export const copyOfScreen = (view: CapturedView, own: PixelSize, copy: Copy): Promise<string> =>
  Platform.OS === 'android' ? copyOnAndroid(view, copy) : copyOnIos(view, own, copy);
