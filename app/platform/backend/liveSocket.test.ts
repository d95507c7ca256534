import { expect, onTestFinished, test, vi } from 'vitest';

import { launchAs, runTestServer, server } from '../../accounts/testDevice';

runTestServer();

/** In real time, while the app's timers are fake. A busy machine needs so long. */
const patience = { timeout: 20_000 };

test('a connection that falls silent is replaced, and pushes arrive again', async () => {
  const { user } = await launchAs();
  const { push } = await import('./push');
  const heard = vi.fn();
  const onReconnect = vi.fn();
  onTestFinished(push.onReconnect(onReconnect));
  // The server sends its pings in real time, so with fake timers the app misses them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  onTestFinished(push.onMessage(heard));
  const tell = (text: string) => server.services.push.send(user.id, { data: { type: 'custom', text } });
  await vi.waitFor(() => {
    tell('first');
    expect(heard).toHaveBeenCalled();
  }, patience);
  expect(onReconnect).not.toHaveBeenCalled();

  vi.advanceTimersByTime(40_000);
  await vi.waitFor(() => expect(onReconnect).toHaveBeenCalled(), patience);
  heard.mockClear();
  tell('second');
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce(), patience);
});
