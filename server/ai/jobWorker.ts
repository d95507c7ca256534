import { parseBody } from 'hono/utils/body';
import sharp from 'sharp';

import type { ErrorBody } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import { mediaType } from '../files/mediaType.ts';
import { cutOut } from './cutOut.ts';
import { enhance } from './enhance.ts';
import { sticker, type StickerOrder } from './sticker.ts';

/** What each kind of job makes of a picture. One that can't be done throws a `ApiError`. */
const jobs = {
  extractSelfie: (file) => cutOut(file, 'person'),
  removeBackground: (file) => cutOut(file, 'thing'),
  enhance,
  sticker,
} satisfies Record<string, (file: Uint8Array, order: StickerOrder) => Promise<Buffer>>;

export interface Job {
  kind: keyof typeof jobs;
  /** Of a sticker. */
  order?: StickerOrder;
  /** The picture, or the form that holds it. */
  body: Uint8Array<ArrayBuffer>;
  formType?: string;
}
export type JobAnswer = { picture: Uint8Array<ArrayBuffer> } | ErrorBody;

/** More than any camera takes in a file that the app sends whole. */
const MAX_PIXELS = 100_000_000;

process.once('message', async (job: Job) => {
  const answer = await work(job).catch((error) => {
    if (error instanceof ApiError) return error.body;
    throw error;
  });
  process.send!(answer);
});
process.once('disconnect', () => process.exit());

async function work(job: Job): Promise<JobAnswer> {
  const file = job.formType === undefined ? job.body : await sentFile(job.body, job.formType);
  await checkPicture(file);
  return { picture: new Uint8Array(await jobs[job.kind](file, job.order!)) };
}

async function sentFile(body: Uint8Array<ArrayBuffer>, formType: string): Promise<Uint8Array> {
  const headers = { 'content-type': formType };
  const form = parseBody(new Request('http://form', { method: 'POST', headers, body }));
  const { file } = await form.catch((): Record<string, unknown> => ({}));
  if (!(file instanceof File)) throw new ApiError('bad-request', 'The form has no file part "file".');
  return file.bytes();
}

async function checkPicture(file: Uint8Array): Promise<void> {
  try {
    // An SVG of a few lines can take for ever to draw.
    if (!mediaType(file).startsWith('image/')) throw new Error('Not a picture of pixels');
    // Read to its end: a cut-off file still has a sound head.
    await sharp(file, { limitInputPixels: MAX_PIXELS }).resize(8, 8).raw().toBuffer();
  } catch {
    throw new ApiError('bad-request', 'The file is not a picture.');
  }
}
