import { expect, onTestFinished, test, vi } from 'vitest';

import { launchAs, runTestServer, server } from '../../accounts/testDevice';

runTestServer();

/** In real time, because the app's timers are fake. Long enough for a busy machine. */
const waitOptions = { timeout: 20_000 };

test('a connection that falls silent is replaced, and pushes arrive again', async () => {
  const { user } = await launchAs();
  const { push } = await import('./push');
  const onMessage = vi.fn();
  const onReconnect = vi.fn();
  onTestFinished(push.onReconnect(onReconnect));
  // The server sends its pings in real time, so with fake timers the app misses them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  onTestFinished(push.onMessage(onMessage));
  const sendPush = (text: string) => server.services.push.send(user.id, { data: { type: 'custom', text } });
  await vi.waitFor(() => {
    sendPush('first');
    expect(onMessage).toHaveBeenCalled();
  }, waitOptions);
  expect(onReconnect).not.toHaveBeenCalled();

  vi.advanceTimersByTime(40_000);
  await vi.waitFor(() => expect(onReconnect).toHaveBeenCalled(), waitOptions);
  onMessage.mockClear();
  sendPush('second');
  await vi.waitFor(() => expect(onMessage).toHaveBeenCalledOnce(), waitOptions);
});
