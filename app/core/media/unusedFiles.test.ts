import { expect, test, vi } from 'vitest';

import { files } from '../../platform/files/files';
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
