import sharp from 'sharp';

import { render } from '../pictures/drawing/render.ts';
import { fill, group, roundedBox } from '../pictures/drawing/svg.ts';
import { text } from '../pictures/drawing/text.ts';
import { cutOut } from './cutOut.ts';

export interface StickerOrder {
  title: string;
  width: number;
  height: number;
}

const outline = `<filter id="outline" x="0" y="0" width="1024" height="1024" filterUnits="userSpaceOnUse">
  <feGaussianBlur in="SourceAlpha" stdDeviation="14"/>
  <feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  0 0 0 30 -1.5" result="outline"/>
  <feGaussianBlur in="outline" stdDeviation="10"/>
  <feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  0 0 0 0.45 0"/>
  <feOffset dy="8" result="shadow"/>
  <feMerge><feMergeNode in="shadow"/><feMergeNode in="outline"/><feMergeNode in="SourceGraphic"/></feMerge>
</filter>`;

/** Draws the person above a name plate, with a white outline and a soft shadow. */
export async function sticker(file: Uint8Array, { title, width, height }: StickerOrder): Promise<Buffer> {
  const { isOpaque } = await sharp(file).stats();
  const person = isOpaque ? await cutOut(file, 'person') : file;

  const figure = await sharp(person)
    .trim({ threshold: 30 })
    .resize(800, 800, { fit: 'inside' })
    .png()
    .toBuffer();
  const picture = `<image x="112" y="64" width="800" height="800" preserveAspectRatio="xMidYMax" href="data:image/png;base64,${figure.toString('base64')}"/>`;
  const body = outline + group({ filter: 'url(#outline)' }, picture, title && namePlate(title));
  return render({ width: 1024, height: 1024, body })
    .resize(width, height, { fit: 'contain', background: '#0000' })
    .png()
    .toBuffer();
}

function namePlate(name: string): string {
  return group(
    { transform: 'rotate(-3 512 860)' },
    fill(roundedBox(96, 788, 832, 144, 28), '#6C47FF'),
    text(name.toUpperCase(), [512, 896], { size: 92, fill: '#FFF', maxWidth: 750 }),
  );
}
