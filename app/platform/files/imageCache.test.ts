import { expect, test, vi } from 'vitest';

import { files } from './files';
import { imageCache } from './imageCache';

const fetched = vi.spyOn(globalThis, 'fetch').mockImplementation(async (url) => new Response(String(url)));
const contentOf = async (uri: string) => new TextDecoder().decode(await files.read(uri));

test('a picture is downloaded once, also for two requests at the same time', async () => {
  const [one, other] = ['https://pictures.example/a.jpg?v=1', 'https://pictures.example/a.jpg?v=2'] as const;
  const paths = await Promise.all([one, one, other].map((url) => imageCache.pathFor(url)));
  expect(await imageCache.pathFor(one)).toMatch(/^file:\/\/.*\/editor_cache\/\w+\.jpg$/);
  expect(await Promise.all(paths.map(contentOf))).toEqual([one, one, other]);
  expect(fetched).toHaveBeenCalledTimes(2);
});

test('an error page is not stored as the picture', async () => {
  const url = 'https://pictures.example/late';
  fetched.mockResolvedValueOnce(new Response('Not found', { status: 404 }));
  await expect(imageCache.pathFor(url)).rejects.toThrow('404');
  expect(await contentOf(await imageCache.pathFor(url))).toBe(url);
});
