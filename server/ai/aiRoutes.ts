import { type Context, Hono } from 'hono';
import sharp from 'sharp';
import { z } from 'zod';

import { type SignedIn, signedIn } from '../accounts/bearer.ts';
import { originOf, toAbsolute, toStored } from '../base/addresses.ts';
import { limitBody } from '../base/call.ts';
import { newId } from '../base/newId.ts';
import { Refusal } from '../base/Refusal.ts';
import type { Services } from '../base/Services.ts';
import type { Job } from './jobWorker.ts';
import { runJob } from './runJob.ts';

const side = z.coerce.number().int().min(64).max(2048);
const stickerForm = z.object({
  image: z.string(),
  title: z.string().max(80).default(''),
  width: side,
  height: side,
});

/** `fetchOwn` asks this very server for one of its paths. */
export function aiRoutes(services: Services, fetchOwn: (path: string) => Response | Promise<Response>) {
  const routes = new Hono<SignedIn>();
  routes.use('/ai/*', signedIn(services), limitBody(25 * 1024 * 1024));

  async function answerWithAddress(c: Context<SignedIn>, picture: Uint8Array) {
    const { uid } = c.var.user;
    const address = await services.files.add('main', `/users/${uid}/ai/${newId()}`, picture, uid);
    return c.json({ image_url: toAbsolute(address, originOf(c.req.raw)) });
  }

  routes.on('POST', ['/ai/extractSelfie', '/ai/removeBackground'], async (c) => {
    const picture = await work({ kind: 'cutOut', file: await sentFile(c) });
    return c.body(picture, 200, { 'content-type': 'image/png' });
  });

  routes.post('/ai/enhanceImage', async (c) =>
    answerWithAddress(c, await work({ kind: 'enhance', file: await sentFile(c) })),
  );

  routes.post('/ai/generateSticker', async (c) => {
    const form = stickerForm.safeParse(await formOf(c));
    if (!form.success) throw new Refusal('bad-request', z.prettifyError(form.error));
    const { image, ...order } = form.data;

    // Only our own pictures: fetching any address would let a caller reach into this machine's network.
    const path = toStored(URL.parse(image)?.href, originOf(c.req.raw));
    const response = path?.startsWith('/') ? await fetchOwn(path) : undefined;
    if (!response?.ok) throw new Refusal('not-found', 'The picture is not one of this server.');
    const file = new Uint8Array(await response.arrayBuffer());
    return answerWithAddress(c, await work({ kind: 'sticker', file, ...order }));
  });

  return routes;
}

const formOf = (c: Context) => c.req.parseBody().catch((): Record<string, unknown> => ({}));

async function sentFile(c: Context): Promise<Uint8Array> {
  const { file } = await formOf(c);
  if (!(file instanceof File)) throw new Refusal('bad-request', 'The form has no file part "file".');
  return new Uint8Array(await file.arrayBuffer());
}

async function work(job: Job) {
  try {
    // Read to its end: a cut-off file still has a sound head.
    await sharp(job.file).resize(8, 8).raw().toBuffer();
  } catch {
    throw new Refusal('bad-request', 'The file is not a picture.');
  }
  const picture = await runJob(job);
  if (!picture) throw new Refusal('no-person', 'No person was found in the picture.');
  return picture;
}
