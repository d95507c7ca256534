// Cuts out people in a web worker, so that the page doesn't freeze.
import { setWasmPaths } from '@tensorflow/tfjs-backend-wasm';
import { type io, setBackend } from '@tensorflow/tfjs-core';

import { fitInside } from '../media/cropGeometry';
import { type Find, MAX_SIDE, MIN_PERSON_SHARE, opacityOf, type Photo } from './cutOut';
import type { Box } from './masks';
import { artifactsOf, modelFinder } from './modelFinder';
import description from './person/model.json';

export interface CutOutRequest {
  photo?: Blob;
  weights: string;
  /**
   * The URLs of TensorFlow's WASM files by file name. The library picks the fastest that the browser can run.
   */
  engines: Exclude<Parameters<typeof setWasmPaths>[0], string>;
}

export interface CutOutResult {
  picture?: Blob;
  failure?: string;
}

let finder: Promise<Find> | undefined;

addEventListener('message', async ({ data }: MessageEvent<CutOutRequest>) => {
  const result: CutOutResult = await handle(data).catch((error) => ({ failure: String(error) }));
  postMessage(result);
});

async function handle(request: CutOutRequest): Promise<CutOutResult> {
  const find = await (finder ??= startFinder(request));
  return { picture: request.photo && (await draw(request.photo, find)) };
}

async function startFinder({ weights, engines }: CutOutRequest): Promise<Find> {
  setWasmPaths(engines);
  const [response, runs] = await Promise.all([fetch(weights), setBackend('wasm')]);
  if (!response.ok || !runs) throw new Error('The model could not be loaded');
  return modelFinder(artifactsOf(description as io.ModelJSON, await response.arrayBuffer()));
}

function canvasOf(width: number, height: number) {
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('The picture is too large to draw');
  context.imageSmoothingQuality = 'high';
  return context;
}

async function draw(file: Blob, find: Find): Promise<Blob | undefined> {
  const bitmap = await createImageBitmap(file);
  const { width, height } = fitInside(bitmap, { width: MAX_SIDE, height: MAX_SIDE });
  const picture = canvasOf(width, height);
  picture.drawImage(bitmap, 0, 0, width, height);
  bitmap.close();

  const opacity = await opacityOf(readable(picture.canvas), find, MIN_PERSON_SHARE);
  if (!opacity) return undefined;
  const mask = canvasOf(width, height);
  const pixels = mask.createImageData(width, height);
  opacity.forEach((value, at) => (pixels.data[at * 4 + 3] = value));
  mask.putImageData(pixels, 0, 0);
  picture.globalCompositeOperation = 'destination-in';
  picture.drawImage(mask.canvas, 0, 0);
  return picture.canvas.convertToBlob();
}

const readable = (canvas: OffscreenCanvas): Photo => ({
  width: canvas.width,
  height: canvas.height,
  read({ left, top, ...part }: Box, width: number, height: number) {
    const copy = canvasOf(width, height);
    copy.fillStyle = 'white';
    copy.fillRect(0, 0, width, height);
    copy.drawImage(canvas, left, top, part.width, part.height, 0, 0, width, height);
    const { data } = copy.getImageData(0, 0, width, height);
    return data.filter((_, at) => at % 4 < 3) as unknown as Uint8Array;
  },
});
