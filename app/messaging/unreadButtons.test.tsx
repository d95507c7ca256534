// @vitest-environment happy-dom
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { from } from 'rxjs';
import { expect, onTestFinished, test, vi } from 'vitest';

import { setRootStore } from '../core/rootStore';
import { badge } from '../platform/notifications/badge';
import { badgeCount } from '../platform/notifications/badgeCount';
import { crashLog } from '../platform/tracking/crashLog';
import { draw, fireEvent, screen } from '../ui/testDrawing';
import { ActivityStore } from './activity/ActivityStore';
import { ChatStore } from './chat/ChatStore';
import { ActivityButton, ChatButton } from './unreadButtons';

const chat = new ChatStore();
setRootStore({ chat, activity: new ActivityStore() } as never);

/** A client that responds to each request with the next of these counts. */
function clientWith(...counts: (number | Error)[]) {
  async function respond() {
    const unreadCount = counts.shift();
    if (unreadCount instanceof Error) throw unreadCount;
    return { data: { unreadCount } };
  }
  return {
    client: new ApolloClient({ cache: new InMemoryCache(), link: new ApolloLink(() => from(respond())) }),
  };
}

test('the chat badge follows arriving messages, stays through a failure and goes at 0', async () => {
  const logged = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
  draw(<ChatButton onChat={() => {}} />, clientWith(12, new Error('offline'), 0));
  const shown = () => screen.getByRole('button').textContent;
  await expect.poll(shown).toBe('12');

  chat.updateMessagesCount();
  await expect.poll(() => logged.mock.lastCall?.[0]).toBe('Refresh message counter');
  expect(shown()).toBe('12');

  chat.updateMessagesCount();
  await expect.poll(shown).toBe('');
});

test("a double tap on the bell lowers the app icon's number once, three seconds later", async () => {
  const onPress = vi.fn();
  await badge.set(12);
  draw(<ActivityButton onPress={onPress} />, clientWith(5));
  const bell = await screen.findByText('5');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());

  fireEvent.click(bell);
  expect(onPress).toHaveBeenCalledOnce();
  fireEvent.click(bell);
  await vi.advanceTimersByTimeAsync(2999);
  expect(await badgeCount.read()).toBe(12);
  await vi.advanceTimersByTimeAsync(100);
  expect(await badgeCount.read()).toBe(7);
});
