import sharp from 'sharp';

import type { Device } from './Device.ts';

/** Returns an empty picture as the capture of a view, because there is no layout. */
export const emptyCopy = ({ width, height }: { width: number; height: number }): Promise<Buffer> =>
  sharp({ create: { width, height, channels: 3, background: 'gray' } })
    .png()
    .toBuffer();

/** The app's native module for captures on Android. */
export const viewCapture = ({ disk, report, sizeOfCopy }: Device) => ({
  async capture(view: number, width: number, height: number, uri: string) {
    const own = sizeOfCopy(view);
    if (Math.abs(own.width - width) === 1) report(`A view ${own.width} pixels wide is blurred to ${width}`);
    disk.set(uri, await emptyCopy({ width, height }));
  },
});
