// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { appState } from './appState';

function turnPage(state: DocumentVisibilityState) {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
}

test('the state is reported once at the start, and a hidden page is in the background', async () => {
  const said: string[] = [];
  const stop = appState.watch((state) => said.push(state));
  expect(said).toEqual([]);
  await Promise.resolve();
  turnPage('hidden');
  turnPage('visible');
  stop();
  turnPage('hidden');
  expect(said).toEqual(['active', 'background', 'active']);
});
