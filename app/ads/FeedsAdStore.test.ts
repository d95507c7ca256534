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
  const requestedIds = () => network.loadNativeAd.mock.calls.map(([, loaderId]) => loaderId);
  let answered = 0;
  return {
    network,
    cache,
    requestedIds,
    enable: (showAd = true) => runInAction(() => (ads.showAd = showAd)),
    feed: () => new FeedsAdStore('TagFeed', ads, cache),
    /** The ads of the feed, each as the index of its request. */
    numbers: (feed: FeedsAdStore) => feed.items.map(({ id }) => requestedIds().indexOf(id)),
    answerAll() {
      while (answered < requestedIds().length)
        network.emit('OnNativeAdLoadedEvent', { loaderId: requestedIds()[answered++]! });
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
  const { network, cache, requestedIds, enable, answerAll, see } = setUp();
  expect(requestedIds()).toHaveLength(0);
  enable();
  expect(requestedIds()).toHaveLength(1);
  answerAll();
  expect(requestedIds()).toHaveLength(4);
  see(requestedIds()[0]!);
  see(requestedIds()[0]!);
  answerAll();
  expect(requestedIds()).toHaveLength(5);
  enable(false);
  expect(cache.items).toEqual([]);
  expect(network.destroyNativeAd.mock.calls.flat()).toEqual(requestedIds());
});

test('a failed load is retried after growing delays', () => {
  vi.useFakeTimers();
  const { network, requestedIds, enable } = setUp();
  enable();
  for (const [index, delay] of [2000, 4000].entries()) {
    network.emit('OnNativeAdLoadFailedEvent', { loaderId: requestedIds()[index]!, message: 'No fill' });
    vi.advanceTimersByTime(delay - 1);
    expect(requestedIds()).toHaveLength(index + 1);
    vi.advanceTimersByTime(1);
    expect(requestedIds()).toHaveLength(index + 2);
  }
});

test('a seen ad stays in its own feed only, until a refresh replaces all that this feed drew', () => {
  const { requestedIds, enable, feed, numbers, answerAll, see } = setUp();
  const [forYou, following] = [feed(), feed()];
  enable();
  answerAll();
  const [first, second] = requestedIds() as [string, string];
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
