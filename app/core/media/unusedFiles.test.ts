import { expect, test, vi } from 'vitest';

import { files } from '../../platform/files/files';
import { imageCache } from '../../platform/files/imageCache';
import { editorDraft } from '../editorDraft';
import { aDayAgo, removeUnusedFiles } from './unusedFiles';

test("yesterday's files go, but not those of the draft and not a cached picture", async () => {
  vi.useFakeTimers({ now: Date.parse('2026-01-01T12:00:00Z') });
  const picture = new Uint8Array([1]);
  const [old, inDraft] = [await files.write(picture, 'png'), await files.write(picture, 'png')];
  const cached = `${files.cacheDirectory}/editor_cache/made.png`;
  await files.writeTo(cached, picture);
  editorDraft.write(JSON.stringify({ background: inDraft }));
  vi.setSystemTime(Date.parse('2026-01-03T12:00:00Z'));
  const recent = await files.write(picture, 'png');

  const left = () => Promise.all([old, inDraft, cached, recent].map(files.exists));
  await removeUnusedFiles(aDayAgo());
  expect(await left()).toEqual([false, true, true, true]);

  editorDraft.take();
  await removeUnusedFiles(Infinity);
  expect(await left()).toEqual([false, false, true, false]);
});

test('a downloaded picture goes some months later, unless a draft shows it', async () => {
  vi.useFakeTimers({ now: Date.parse('2026-01-01T12:00:00Z') });
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('picture'));
  const download = (name: string) => imageCache.pathFor(`https://pictures.example/${name}.jpg`);
  const [avatar, inDraft] = [await download('avatar'), await download('layer')];
  editorDraft.write(JSON.stringify({ background: inDraft }));
  const leftAt = async (day: string) => {
    vi.setSystemTime(Date.parse(day));
    await removeUnusedFiles(aDayAgo());
    return Promise.all([avatar, inDraft].map(files.exists));
  };
  expect(await leftAt('2026-02-20')).toEqual([true, true]);
  expect(await download('avatar')).toBe(avatar);
  expect(await leftAt('2026-06-01')).toEqual([false, true]);
  expect(await download('avatar')).not.toBe(avatar);
});
