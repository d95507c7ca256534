import sharp from 'sharp';

import type { Device } from './Device.ts';
import type { View } from './Views.ts';

interface Size {
  width: number;
  height: number;
}

/** There is no layout, so nothing of the view is in it. */
async function storePicture({ disk }: Device, uri: string, { width, height }: Size): Promise<void> {
  const create = {
    width: Math.ceil(width),
    height: Math.ceil(height),
    channels: 3,
    background: 'gray',
  } as const;
  disk.set(uri, await sharp({ create }).png().toBuffer());
}

/** The app's own module for Android. */
export const viewCapture = (device: Device) => ({
  capture: (_view: number, width: number, height: number, uri: string) =>
    storePicture(device, uri, { width, height }),
});

const shown = (view: View): View[] =>
  view.props.opacity === 0 ? [] : [view, ...view.children.flatMap(shown)];

/** The library `react-native-view-shot`, with what each system makes of it. */
export function viewShot(device: Device, viewOf: (tag: number) => View) {
  const { disk, system } = device;
  const folder = `${disk.temporary}ReactNative/`;
  let captures = 0;

  return {
    async captureRef(tag: number, size: Size) {
      const names = shown(viewOf(tag)).map(({ name }) => name);
      const canvas = names.indexOf('SkiaPictureView');
      const covered = canvas >= 0 && names.slice(canvas).find((name) => /Text|Image/.test(name));
      if (system === 'android' && covered)
        device.report(`The capture shows a canvas over a ${covered} that lies on it`);
      // The first capture of each run empties the library's folder.
      if (captures === 0) for (const uri of disk.keys()) if (uri.startsWith(folder)) disk.delete(uri);
      const uri = `${folder}${++captures}.png`;
      await storePicture(device, uri, size);
      return uri.replace('file://', '');
    },
  };
}
