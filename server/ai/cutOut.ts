import sharp from 'sharp';

import { loadModel, type Model } from './loadModel.ts';
import { alongEdges, boundsOf, type Box, type Mask, withoutSpecks } from './masks.ts';
import { type Photo, readPhoto, sharpOf } from './photo.ts';

const modelSide = 256;
const largestSide = 1600;

const fractions = (bytes: Uint8Array) => Float32Array.from(bytes, (byte) => byte / 255);
const clamp = (value: number) => Math.min(1, Math.max(0, value));

/** The person on clear ground, as a PNG of the photo's shape. Nothing when there is nobody in it. */
export async function cutOut(file: Uint8Array): Promise<Buffer | undefined> {
  const [model, photo] = await Promise.all([loadModel('person'), readPhoto(file, largestSide)]);
  const { width, height } = photo;
  const found = boundsOf(await look(model, photo, { left: 0, top: 0, width, height }));
  if (!found) return undefined;

  // The model sees only 256 points a side: a second look at the person alone gives far finer edges.
  const box = around(found, photo);
  const rough = await resized(withoutSpecks(await look(model, photo, box), 0.08), box);
  if (!boundsOf(rough)) return undefined;
  const brightness = fractions(await sharpOf(photo).extract(box).greyscale().raw().toBuffer());
  const mask = alongEdges(rough, brightness, Math.max(3, Math.round(Math.max(box.width, box.height) / 100)));

  const rgba = await sharpOf(photo).ensureAlpha(0).raw().toBuffer();
  mask.values.forEach((value, at) => {
    const pixel = (box.top + Math.floor(at / box.width)) * width + box.left + (at % box.width);
    const share = clamp((value - 0.3) / 0.5);
    rgba[pixel * 4 + 3] = 255 * share * share * (3 - 2 * share);
  });
  return sharp(rgba, { raw: { width, height, channels: 4 } })
    .png()
    .toBuffer();
}

async function look(model: Model, photo: Photo, box: Box): Promise<Mask> {
  const rgb = await sharpOf(photo)
    .extract(box)
    .resize(modelSide, modelSide, { fit: 'fill' })
    .raw()
    .toBuffer();
  return { values: model(fractions(rgb), modelSide, modelSide), width: modelSide, height: modelSide };
}

/** A box of the model's picture, with some room around it, in the photo's pixels. */
function around(found: Box, photo: Photo): Box {
  function span(start: number, length: number, side: number): [number, number] {
    const room = length * 0.12 + 4;
    const from = Math.floor(clamp((start - room) / modelSide) * side);
    return [from, Math.ceil(clamp((start + length + room) / modelSide) * side) - from];
  }
  const [left, width] = span(found.left, found.width, photo.width);
  const [top, height] = span(found.top, found.height, photo.height);
  return { left, top, width, height };
}

async function resized(mask: Mask, { width, height }: Box): Promise<Mask> {
  const bytes = Uint8Array.from(mask.values, (value) => clamp(value) * 255);
  const grown = await sharp(bytes, { raw: { width: mask.width, height: mask.height, channels: 1 } })
    .resize(width, height, { fit: 'fill', kernel: 'cubic' })
    .extractChannel(0)
    .raw()
    .toBuffer();
  return { values: fractions(grown), width, height };
}
