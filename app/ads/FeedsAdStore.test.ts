import { observable, runInAction } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';

import { testNetwork } from './testNetwork';
import { FeedsAdCacheStore } from './FeedsAdCacheStore';
import { FeedsAdStore } from './FeedsAdStore';

afterEach(() => void vi.useRealTimers());

function setUp() {
  const { network, bridge } = testNetwork();
  const ads = observable({ showAd: false });
  const cache = new FeedsAdCacheStore('unit', 4, ads, bridge);
  const asked = () => network.loadNativeAd.mock.calls.map(([, loaderId]) => loaderId);
  let answered = 0;
  return {
    network,
    cache,
    asked,
    enable: (showAd = true) => runInAction(() => (ads.showAd = showAd)),
    feed: () => new FeedsAdStore('TagFeed', ads, cache),
    /** By the order in which they were asked for. */
    numbers: (feed: FeedsAdStore) => feed.items.map(({ id }) => asked().indexOf(id)),
    answerAll() {
      while (answered < asked().length)
        network.emit('OnNativeAdLoadedEvent', { loaderId: asked()[answered++]! });
    },
    see: (loaderId: string) =>
      network.emit('OnImpressionEvent', {
        loaderId,
        value: 0,
        ad_unit_name: '',
        ad_source: '',
        ad_platform: '',
      }),
  };
}

test('the cache loads one ad at a time up to four unseen ones, while ads are enabled', () => {
  const { network, cache, asked, enable, answerAll, see } = setUp();
  expect(asked()).toHaveLength(0);
  enable();
  expect(asked()).toHaveLength(1);
  answerAll();
  expect(asked()).toHaveLength(4);
  see(asked()[0]!);
  see(asked()[0]!);
  answerAll();
  expect(asked()).toHaveLength(5);
  enable(false);
  expect(cache.items).toEqual([]);
  expect(network.destroyNativeAd.mock.calls.flat()).toEqual(asked());
});

test('a failed load is tried again after a growing wait', () => {
  vi.useFakeTimers();
  const { network, asked, enable } = setUp();
  enable();
  for (const [index, delay] of [2000, 4000].entries()) {
    network.emit('OnNativeAdLoadFailedEvent', { loaderId: asked()[index]!, message: 'No fill' });
    vi.advanceTimersByTime(delay - 1);
    expect(asked()).toHaveLength(index + 1);
    vi.advanceTimersByTime(1);
    expect(asked()).toHaveLength(index + 2);
  }
});

test('a seen ad stays in its own feed only, until a refresh replaces all that this feed drew', () => {
  const { asked, enable, feed, numbers, answerAll, see } = setUp();
  const [forYou, following] = [feed(), feed()];
  enable();
  answerAll();
  const [first, second] = asked() as [string, string];
  forYou.addMounted(first);
  forYou.addMounted(second);
  forYou.refetch();
  see(first);
  answerAll();
  expect(numbers(forYou)).toEqual([0, 1, 2, 3, 4]);
  expect(numbers(following)).toEqual([1, 2, 3, 4]);

  forYou.addImpression(first);
  forYou.refetch();
  answerAll();
  expect(numbers(forYou)).toEqual([2, 3, 4, 5]);
});
