import { once } from 'node:events';
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';

import type { Box } from './masks.ts';
import { type Photo, readPhoto, sharpOf } from './photo.ts';

const largestSide = 1000;
const tileSide = 128;
/** The model needs to see past a tile's edge, or seams show. */
const overlap = 8;

/** Twice the size, with more light, colour and sharpness, as a JPEG. */
export async function enhance(file: Uint8Array): Promise<Buffer> {
  const photo = await readPhoto(file, largestSide);
  return sharpOf(await doubled({ ...photo, rgb: withFullRange(photo.rgb) }))
    .modulate({ saturation: 1.1 })
    .sharpen({ sigma: 1.3, m1: 0.5, m2: 2.5 })
    .jpeg({ quality: 92 })
    .toBuffer();
}

/** Stretches the tones over the whole range and lifts a dark picture, both within limits. */
function withFullRange(rgb: Uint8Array): Uint8Array {
  const lights = Uint8Array.from(
    { length: rgb.length / 3 },
    (_, pixel) => 0.21 * rgb[pixel * 3]! + 0.72 * rgb[pixel * 3 + 1]! + 0.07 * rgb[pixel * 3 + 2]!,
  ).sort();
  const lightAt = (share: number) => lights[Math.floor(share * (lights.length - 1))]!;
  const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

  const [black, white] = [Math.min(lightAt(0.005), 40), Math.max(lightAt(0.995), 190)];
  const stretched = (light: number) => within(0, (light - black) / (white - black), 1);
  const gamma = within(0.62, Math.log(0.42) / Math.log(within(0.02, stretched(lightAt(0.5)), 0.95)), 1);
  const tones = Uint8Array.from({ length: 256 }, (_, light) => 255 * stretched(light) ** gamma);
  return rgb.map((light) => tones[light]!);
}

function tilesOf({ width, height }: Photo): Box[] {
  const tiles: Box[] = [];
  for (let top = 0; top < height; top += tileSide) {
    for (let left = 0; left < width; left += tileSide) {
      tiles.push({
        left,
        top,
        width: Math.min(tileSide, width - left),
        height: Math.min(tileSide, height - top),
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

  async function work(worker: Worker): Promise<void> {
    for (let tile = tiles.pop(); tile; tile = tiles.pop()) {
      const [left, top] = [Math.max(0, tile.left - overlap), Math.max(0, tile.top - overlap)];
      const width = Math.min(photo.width, tile.left + tile.width + overlap) - left;
      const height = Math.min(photo.height, tile.top + tile.height + overlap) - top;
      const rgb = await sharpOf(photo).extract({ left, top, width, height }).raw().toBuffer();
      worker.postMessage({ rgb, width, height } satisfies Photo);
      const [answer] = (await once(worker, 'message')) as [Uint8Array];

      for (let row = tile.top * 2; row < (tile.top + tile.height) * 2; row++) {
        const from = ((row - top * 2) * width + tile.left - left) * 6;
        large.rgb.set(answer.subarray(from, from + tile.width * 6), (row * photo.width + tile.left) * 6);
      }
    }
  }

  const workers = Array.from(
    { length: Math.min(tiles.length, availableParallelism(), 6) },
    () => new Worker(new URL('./upscaleWorker.ts', import.meta.url)),
  );
  await Promise.all(workers.map(work)).finally(() =>
    Promise.all(workers.map((worker) => worker.terminate())),
  );
  return large;
}
