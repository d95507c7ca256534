import { parentPort, workerData } from 'node:worker_threads';

import { cutOut } from './cutOut.ts';
import { enhance } from './enhance.ts';
import { sticker, type StickerOrder } from './sticker.ts';

export type Job = { file: Uint8Array } & (
  { kind: 'cutOut' | 'enhance' } | ({ kind: 'sticker' } & StickerOrder)
);

const job = workerData as Job;
const result = job.kind === 'sticker' ? sticker(job.file, job) : { cutOut, enhance }[job.kind](job.file);
parentPort!.postMessage(await result);
