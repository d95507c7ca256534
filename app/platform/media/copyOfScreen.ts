import { requireNativeModule } from 'expo';
import { File } from 'expo-file-system';
import { findNodeHandle, PixelRatio, Platform } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { withFileScheme } from '../files/fileNames';
import { files } from '../files/files';
import type { CapturedView } from './captureParts';
import type { PixelSize } from './PickedMedia';

/** Only Android has it (`modules/view-capture`): there the library draws canvases over all that lies on them. */
interface ViewCapture {
  capture(view: number | undefined, width: number, height: number, file: string): Promise<void>;
}

/** Stores a PNG of the view, as the screen shows it. */
export async function copyOfScreen(view: CapturedView, { width, height }: PixelSize): Promise<string> {
  const path = files.newName('png');
  if (Platform.OS === 'android') {
    const { capture } = requireNativeModule<ViewCapture>('ViewCapture');
    await capture(findNodeHandle(view.current), width, height, path);
  } else {
    const density = PixelRatio.get();
    const size = { width: width / density, height: height / density };
    // The library's folder is emptied when the next run of the app first captures something.
    await new File(withFileScheme(await captureRef(view, { format: 'png', ...size }))).move(new File(path));
  }
  return path;
}
