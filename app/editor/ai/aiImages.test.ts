import sharp from 'sharp';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { playerFace } from '../../../server/pictures/pictureUrls.ts';
import { startTestServer, type TestServer } from '../../../server/testing/testServer.ts';
import { setSession } from '../../platform/backend/signIn/session';
import { files } from '../../platform/files/files';
import { callExtractSelfie, callRemoveBackground, enhanceImage, generateSticker } from './aiImages';

vi.setConfig({ testTimeout: 120_000 });

const requests = vi.spyOn(globalThis, 'fetch');
let server: TestServer;
let token: string | undefined;
let face: string;
let portrait: string;

const sentForms = () =>
  requests.mock.calls.flatMap(([, init]) => (init?.body instanceof FormData ? [init.body] : []));
const opened = async (uri: string) => sharp(await files.read(uri));
const stored = async (picture: ReturnType<typeof sharp>) =>
  files.write(await picture.jpeg().toBuffer(), 'jpg');

beforeAll(async () => {
  server = await startTestServer();
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
  ({ token } = await server.addUser());
  face = server.url + playerFace(7, 1).avatar;
  portrait = await stored((await opened(face)).flatten({ background: '#9db8cc' }));
});
afterAll(() => server.close());
beforeEach(() => {
  setSession({ userId: () => 'me', idToken: async () => token });
  requests.mockClear();
});

test.each([
  ['extractSelfie', callExtractSelfie],
  ['removeBackground', callRemoveBackground],
])('%s stores the person on a transparent background', async (operation, cutOut) => {
  const path = await cutOut(portrait);
  expect(requests.mock.calls[0]![0]).toBe(`${server.url}/ai/${operation}`);
  expect(sentForms()[0]!.get('file')).toMatchObject({ name: 'photo.jpg', type: 'image/jpg' });
  expect(path).toMatch(/^file:.*\.png$/);
  const alpha = await (await opened(path)).extractChannel('alpha').raw().toBuffer();
  expect([alpha[60 * 512 + 20], alpha[250 * 512 + 256]! > 240]).toEqual([0, true]);
});

test('enhancing returns the URL of a larger picture', async () => {
  const { image_url } = await enhanceImage(await stored((await opened(portrait)).resize(48)));
  expect((await (await opened(image_url)).metadata()).width).toBeGreaterThan(48);
});

test('a sticker is requested with five texts and no file', async () => {
  const { image_url } = await generateSticker(face, '', 'Émile Roux', 256, 256);
  expect([...sentForms()[0]!.keys()]).toEqual(['prompt', 'image', 'title', 'width', 'height']);
  expect(await (await opened(image_url)).metadata()).toMatchObject({ width: 256, height: 256 });
});

test('an error response rejects with its status, and is not retried', async () => {
  const wall = await stored(sharp({ create: { width: 64, height: 64, channels: 3, background: '#888' } }));
  await expect(callExtractSelfie(wall)).rejects.toThrow('HTTP error! status: 422');
  setSession({ userId: () => 'me', idToken: async () => 'refused' });
  await expect(enhanceImage(portrait)).rejects.toThrow(/^HTTP error! status: 40[13]$/);
  expect(sentForms()).toHaveLength(2);
});
