import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Piscina } from 'piscina';

import type { Box } from '../../app/platform/cutOut/masks.ts';
import { type Photo, readPhoto, sharpOf } from './photo.ts';

const MAX_SIDE = 2000;
/** The model would take minutes over a larger photo, which has detail enough of its own. */
const MAX_DOUBLED_SIDE = 1200;
const TILE_SIDE = 128;
/** The model needs to see past a tile's edge, or seams show. */
const OVERLAP = 8;

/** With more light and sharpness, as a JPEG. A small photo comes back at twice its size. */
export async function enhance(file: Uint8Array): Promise<Buffer> {
  const read = await readPhoto(file, MAX_SIDE);
  const photo = { ...read, rgb: withFullRange(read.rgb) };
  return sharpOf(Math.max(photo.width, photo.height) > MAX_DOUBLED_SIDE ? photo : await doubled(photo))
    .resize(MAX_SIDE, MAX_SIDE, { fit: 'inside', withoutEnlargement: true })
    .sharpen({ sigma: 1.3, m1: 0.5, m2: 2.5 })
    .jpeg({ quality: 92 })
    .toBuffer();
}

/**
 * Stretches the tones over the whole range and lifts a dark picture, both within limits. A pixel's three channels
 * change by one factor: stretched each by itself, skin would turn orange.
 */
function withFullRange(rgb: Uint8Array): Uint8Array {
  // The strongest channel, which so never runs over.
  const lights = Uint8Array.from({ length: rgb.length / 3 }, (_, pixel) =>
    Math.max(rgb[pixel * 3]!, rgb[pixel * 3 + 1]!, rgb[pixel * 3 + 2]!),
  );
  const sorted = lights.slice().sort();
  const lightAt = (share: number) => sorted[Math.floor(share * (sorted.length - 1))]!;
  const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

  const [black, white] = [Math.min(lightAt(0.005), 30), Math.max(lightAt(0.995), 170)];
  const stretched = (light: number) => within(0, (light - black) / (white - black), 1);
  const gamma = within(0.7, Math.log(0.5) / Math.log(within(0.02, stretched(lightAt(0.5)), 0.95)), 1);
  const gains = Array.from({ length: 256 }, (_, light) => (255 * stretched(light) ** gamma) / (light || 1));
  return rgb.map((part, at) => Math.round(part * gains[lights[Math.floor(at / 3)]!]!));
}

function tilesOf({ width, height }: Photo): Box[] {
  const tiles: Box[] = [];
  for (let top = 0; top < height; top += TILE_SIDE) {
    for (let left = 0; left < width; left += TILE_SIDE) {
      tiles.push({
        left,
        top,
        width: Math.min(TILE_SIDE, width - left),
        height: Math.min(TILE_SIDE, height - top),
      });
    }
  }
  return tiles;
}

async function doubled(photo: Photo): Promise<Photo> {
  const large = {
    rgb: new Uint8Array(photo.rgb.length * 4),
    width: photo.width * 2,
    height: photo.height * 2,
  };
  const tiles = tilesOf(photo);
  const threads = Math.min(tiles.length, availableParallelism(), 6);
  const upscaler = new Piscina<Photo, Uint8Array>({
    filename: join(import.meta.dirname, 'upscaleWorker.ts'),
    name: 'upscale',
    minThreads: threads,
    maxThreads: threads,
  });

  async function fill(tile: Box): Promise<void> {
    const [left, top] = [Math.max(0, tile.left - OVERLAP), Math.max(0, tile.top - OVERLAP)];
    const width = Math.min(photo.width, tile.left + tile.width + OVERLAP) - left;
    const height = Math.min(photo.height, tile.top + tile.height + OVERLAP) - top;
    const rgb = await sharpOf(photo).extract({ left, top, width, height }).raw().toBuffer();
    const answer = await upscaler.run({ rgb, width, height });

    for (let row = tile.top * 2; row < (tile.top + tile.height) * 2; row++) {
      const from = ((row - top * 2) * width + tile.left - left) * 6;
      large.rgb.set(answer.subarray(from, from + tile.width * 6), (row * photo.width + tile.left) * 6);
    }
  }

  await Promise.all(tiles.map(fill)).finally(() => upscaler.destroy());
  return large;
}
