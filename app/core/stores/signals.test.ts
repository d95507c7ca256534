import { expect, test, vi } from 'vitest';

import { CacheStore } from './CacheStore';
import { KeyboardStore } from './KeyboardStore';

test('the feed counter rises a minute after its last rise, whoever caused that', () => {
  vi.useFakeTimers();
  const cache = new CacheStore();
  vi.advanceTimersByTime(59_000);
  cache.refreshFeed();
  vi.advanceTimersByTime(59_999);
  expect(cache.feed).toBe(1);
  vi.advanceTimersByTime(60_001);
  expect([cache.feed, vi.getTimerCount()]).toEqual([3, 1]);
});

test('the comment bar keeps its text when closed and drops it when opened anew', () => {
  const bar = new KeyboardStore();
  bar.open('@anna ');
  bar.close();
  expect(bar.text).toBe('@anna ');
  bar.open();
  expect(bar).toMatchObject({ text: '', openKeyboard: 2, closeKeyboard: 1 });
});
