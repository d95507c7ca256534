// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { draw, screen } from '../ui/testDrawing';
import { calcMediaHeight } from './FeedAdItem';
import { NativeAdView } from './NativeAdView';

vi.mock('../platform/ads/adNetwork', () => ({
  adNetwork: {
    nativeAd: () => ({ title: 'Packs', action: 'Open', pictures: { wide: 'wide.png' }, aspectRatio: 2 }),
    nativeAdShown: () => {},
  },
}));

test.each([
  [undefined, 0],
  [{ loaderId: 'a', aspectRatio: 2 }, 177.5],
  [{ loaderId: 'a', aspectRatio: 0 }, 200],
  [{ loaderId: 'a' }, 200],
])('in a row 355 wide the picture of %j is %d high', (ad, height) => {
  expect(calcMediaHeight(ad, 355)).toBeCloseTo(height);
});

test("an ad without colours and size takes the theme's colours and its picture's shape", () => {
  const { container } = draw(<NativeAdView adId="a" titleColor="" subtitleColor="" buttonColor="" />);
  expect(screen.getByText('Open').style.color).not.toBe('');
  expect(container.querySelector('img[src="wide.png"]')?.parentElement?.style.aspectRatio).toMatch(/^2\b/);
});
