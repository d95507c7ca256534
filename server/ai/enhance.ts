import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Piscina } from 'piscina';

import type { Box } from '../../app/platform/cutOut/masks.ts';
import { type Photo, readPhoto, sharpOf } from './photo.ts';

const MAX_SIDE = 2000;
/** Larger photos are not upscaled: they have enough detail, and the model would take minutes. */
const MAX_DOUBLED_SIDE = 1200;
const TILE_SIDE = 128;
/** In pixels. Without the pixels around a tile, the model would leave visible seams. */
const OVERLAP = 8;

/** Returns a brighter, sharper JPEG. A small photo is upscaled to twice its size. */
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
 * Stretches the tones over the whole range and brightens a dark picture, both within limits. The three
 * channels of a pixel are multiplied by the same factor. With a factor for each, skin would turn orange.
 */
function withFullRange(rgb: Uint8Array): Uint8Array {
  // The brightness is that of the strongest channel, so no channel overflows.
  const lights = Uint8Array.from({ length: rgb.length / 3 }, (_, pixel) =>
    Math.max(rgb[pixel * 3]!, rgb[pixel * 3 + 1]!, rgb[pixel * 3 + 2]!),
  );
  const sorted = lights.slice().sort();
  const lightAt = (share: number) => sorted[Math.floor(share * (sorted.length - 1))]!;
  const clamp = (min: number, value: number, max: number) => Math.min(max, Math.max(min, value));

  const [black, white] = [Math.min(lightAt(0.005), 30), Math.max(lightAt(0.995), 170)];
  const stretched = (light: number) => clamp(0, (light - black) / (white - black), 1);
  const gamma = clamp(0.7, Math.log(0.5) / Math.log(clamp(0.02, stretched(lightAt(0.5)), 0.95)), 1);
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
  const result = {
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
    const upscaled = await upscaler.run({ rgb, width, height });

    for (let row = tile.top * 2; row < (tile.top + tile.height) * 2; row++) {
      const from = ((row - top * 2) * width + tile.left - left) * 6;
      result.rgb.set(upscaled.subarray(from, from + tile.width * 6), (row * photo.width + tile.left) * 6);
    }
  }

  await Promise.all(tiles.map(fill)).finally(() => upscaler.destroy());
  return result;
}
