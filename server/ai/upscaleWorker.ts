import { parentPort } from 'node:worker_threads';

import { loadModel } from './loadModel.ts';
import type { Photo } from './photo.ts';

const model = await loadModel('upscale');

parentPort!.on('message', ({ rgb, width, height }: Photo) => {
  const doubled = Uint8ClampedArray.from(model(Float32Array.from(rgb), width, height));
  parentPort!.postMessage(new Uint8Array(doubled.buffer));
});
