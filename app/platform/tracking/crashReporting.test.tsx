// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';

import { crashReporting } from './crashReporting';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
vi.stubEnv('EXPO_PUBLIC_CRASH_REPORTS_URL', 'https://crashes.example');

test('a failed render can be retried, and an unsent report is sent at the next start', async () => {
  const fetched = vi
    .spyOn(globalThis, 'fetch')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(new Response(''));
  let broken = true;
  const App = crashReporting.wrap(() => {
    if (broken) throw new Error('No squad');
    return <p>Feed</p>;
  });
  const page = document.body.appendChild(document.createElement('div'));
  crashReporting.setTransactionName('squad');
  await act(async () => createRoot(page, { onCaughtError() {} }).render(<App />));
  expect(page.textContent).toContain('Something went wrong');

  broken = false;
  act(() => page.querySelector('button')?.click());
  expect(page.textContent).toBe('Feed');

  crashReporting.start({ tracesSampleRate: 0 });
  const report = { kind: 'crash', transactionName: 'squad', failure: { message: 'No squad' } };
  expect(fetched.mock.calls.map(([, request]) => JSON.parse(String(request?.body)))).toMatchObject([
    report,
    report,
  ]);
});
