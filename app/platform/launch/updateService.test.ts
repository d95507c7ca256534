// @vitest-environment happy-dom
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useUnsavedWork } from '../device/useUnsavedWork';
import { updateService } from './updateService';

const pageOf = (script: string) => `<script src="/js/common-1.js" defer></script>
  <script src="/js/${script}.js" defer></script>`;

test.each([
  ['the running build', pageOf('index-1'), 200, undefined],
  ['a newer build', pageOf('index-2'), 200, { mandatory: false }],
  ['a proxy, while the server starts', 'Bad gateway', 502, undefined],
])('an open tab that finds %s', async (_, answer, status, update) => {
  const addedByExtension = '<script src="extension://id/helper.js" defer></script>';
  document.body.innerHTML = pageOf('index-1') + addedByExtension;
  vi.stubGlobal('fetch', async () => new Response(answer, { status }));
  expect(await updateService.check()).toEqual(update);
});

test('a script that fails to load is reported', () => {
  const listener = vi.fn();
  updateService.onMissingCode(listener);
  document.head.append(document.createElement('script'), document.createElement('img'));
  for (const element of document.head.children) element.dispatchEvent(new Event('error'));
  expect(listener).toHaveBeenCalledOnce();
});

test('unsaved work prevents a restart', () => {
  expect(updateService.wouldLoseWork()).toBe(false);
  const { unmount } = renderHook(() => useUnsavedWork(true));
  expect(updateService.wouldLoseWork()).toBe(true);
  unmount();
});
