import { type Context, Hono } from 'hono';
import { z } from 'zod';

import { filePath } from '../../app/platform/backend/protocol.ts';
import { type SignedIn, signedIn } from '../accounts/bearer.ts';
import { ApiError } from '../base/ApiError.ts';
import { keyedQueue } from '../base/keyedQueue.ts';
import { newId } from '../base/newId.ts';
import { limitBody, SMALL_BODY } from '../base/requestBody.ts';
import { originOf, toAbsolute, toStored } from '../base/urls.ts';
import { MEGABYTE } from '../files/Files.ts';
import type { Services } from '../Services.ts';
import type { Job } from './jobWorker.ts';
import { runJob } from './runJob.ts';

const MAX_PICTURE_SIZE = 25 * MEGABYTE;

const side = z.coerce.number().int().min(64).max(2048);
const stickerForm = z.object({
  image: z.string(),
  title: z.string().max(80).default(''),
  width: side,
  height: side,
});

/** `fetchOwn` requests a path of this server. */
export function aiRoutes(services: Services, fetchOwn: (path: string) => Response | Promise<Response>) {
  const routes = new Hono<SignedIn>();
  const enqueue = keyedQueue();
  // Handles one picture per user at a time: the uploads of a user who sends many at once would fill the disk.
  routes.use('/ai/*', signedIn(services), limitBody(MAX_PICTURE_SIZE), (c, next) =>
    enqueue(c.var.user.uid, next),
  );

  async function respondWithUrl(c: Context<SignedIn>, picture: Uint8Array) {
    const { uid } = c.var.user;
    const path = filePath('main', `/users/${uid}/ai/${newId()}`);
    await services.files.put({ address: path, ownerId: uid, size: picture.length }, [picture]);
    return c.json({ image_url: toAbsolute(path, originOf(c.req.raw)) });
  }

  /** Parsing the form is part of the job, because a malicious form can take long to parse. */
  async function runOnForm({ req }: Context, kind: Job['kind']) {
    const formType = req.header('content-type') ?? '';
    if (!/^multipart\/form-data;/i.test(formType))
      throw new ApiError('bad-request', 'Send a multipart form.');
    return services.files.keepDuring(req.raw.body ?? [], (path) =>
      runJob({ kind, formType, path }, req.raw.signal),
    );
  }

  for (const kind of ['extractSelfie', 'removeBackground'] as const) {
    routes.post(`/ai/${kind}`, async (c) =>
      c.body(await runOnForm(c, kind), 200, { 'content-type': 'image/png' }),
    );
  }

  routes.post('/ai/enhanceImage', async (c) => respondWithUrl(c, await runOnForm(c, 'enhance')));

  routes.post('/ai/generateSticker', limitBody(SMALL_BODY), async (c) => {
    const form = stickerForm.safeParse(await c.req.parseBody().catch(() => ({})));
    if (!form.success) throw new ApiError('bad-request', z.prettifyError(form.error));
    const { image, ...order } = form.data;

    // Accepts only this server's own pictures. Fetching any URL would let a client reach into the local
    // network (SSRF).
    const address = toStored(URL.parse(image)?.href, originOf(c.req.raw));
    const response = address?.startsWith('/') ? await fetchOwn(address) : undefined;
    if (!response?.ok) throw new ApiError('not-found', "The picture isn't on this server.");
    const { headers } = response;
    if (!headers.get('content-type')?.startsWith('image/'))
      throw new ApiError('bad-request', 'The file is not a picture.');
    if (Number(headers.get('content-length')) > MAX_PICTURE_SIZE)
      throw new ApiError('too-large', 'The picture is too large.');
    const sticker = await services.files.keepDuring(response.body ?? [], (path) =>
      runJob({ kind: 'sticker', order, path }, c.req.raw.signal),
    );
    return respondWithUrl(c, sticker);
  });

  return routes;
}
