import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { AppStateStatus } from '../platform/device/appState';
import { ImpressionsStore } from './ImpressionsStore';
import { SeenRows } from './lists/SeenRows';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp() {
  const send = vi.fn(async (_batch: { id: string; spentTime: number }[]) => {});
  let changeState!: (state: AppStateStatus) => void;
  const store = new ImpressionsStore(send, {
    onChange(listener) {
      changeState = listener;
      return () => {};
    },
  });
  return { store, send, changeState };
}

test.each([
  [{ 1000: 'show', 4000: 'hide' }, 3000],
  [{ 1000: 'show', 2000: 'load', 2500: 'loaded', 4000: 'hide' }, 2500],
  [{ 1000: 'show', 2000: 'load', 3000: 'hide' }, 2000],
  [{ 500: 'load', 1000: 'show', 2000: 'loaded', 3000: 'hide' }, 2000],
  [{ 1000: 'show', 2000: 'hide', 5000: 'show', 5500: 'hide' }, 1500],
  [{ 1000: 'show', 3000: 'show', 3500: 'leave', 9000: 'leave' }, 500],
  [{ 3000: 'hide', 9000: 'hide' }, 0],
] as const)('%j counts %i ms', async (events, spentTime) => {
  const { store, send } = setUp();
  const acts = {
    show: () => store.addPost('a', true),
    hide: () => store.addPost('a', false),
    load: () => store.startLoading(),
    loaded: () => store.stopLoading(),
    leave: () => store.stopLookingAtLatestPost(),
  };
  for (const [time, act] of Object.entries(events)) {
    vi.setSystemTime(Number(time));
    acts[act]();
  }
  await store.upload();
  expect(send.mock.calls).toEqual([[[{ id: 'a', spentTime }]]]);
});

test('the 21st post sends all in one batch, and posts that are marked meanwhile go into the next one', async () => {
  const { store, send } = setUp();
  for (let post = 0; post < 45; post++) store.addPost(`${post}`, true);
  await vi.advanceTimersByTimeAsync(700);
  await store.upload();
  expect(send.mock.calls.map(([batch]) => [batch.length, batch[0]])).toEqual([
    [21, { id: '0', spentTime: 0 }],
    [24, { id: '21', spentTime: 700 }],
  ]);
});

test('leaving the app sends what there is, and a failed batch is not sent again', async () => {
  const { store, send, changeState } = setUp();
  send.mockRejectedValueOnce(new Error('Offline'));
  for (const id of ['lost', undefined, 'sent']) {
    if (id) store.addPost(id, true);
    changeState('background');
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(send.mock.calls.map(([batch]) => batch.map(({ id }) => id))).toEqual([['lost'], ['sent']]);
});

test('a list asks for a full-screen ad after every third different post, and counts its ads apart', () => {
  const { store } = setUp();
  const [showAd, addImpression] = [vi.fn(), vi.fn()];
  const seen = new SeenRows(store, showAd);
  const adsAfter = (id: string) => {
    const item = id === 'ad' ? { id, isAd: true } : { id };
    seen.report([{ item, isViewable: true, timestamp: 0 }], {
      adContent: { addImpression },
      postsPerInterstitialAd: 3,
    });
    return showAd.mock.calls.length;
  };
  expect(['a', 'b', 'a', 'c', 'ad', 'a', 'b', 'd'].map(adsAfter)).toEqual([0, 0, 0, 1, 1, 1, 1, 2]);
  expect(addImpression.mock.calls).toEqual([['ad']]);
  expect([...store.seenPosts.keys()]).toEqual(['a', 'b', 'c', 'd']);
});
