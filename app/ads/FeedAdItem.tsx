import { useWindowDimensions } from 'react-native';

import { landscapeVideoRatio } from '../core/media/pickerParams';
import { useTheme } from '../core/theme/ThemeContext';
import type { LoadedNativeAd } from '../platform/ads/AdsModule';
import type { CachedNativeAd } from './FeedsAdCacheStore';
import { adFrameHeight, NativeAdView } from './NativeAdView';

export function calcMediaHeight(
  ad: LoadedNativeAd | undefined,
  width: number,
  fallbackRatio = landscapeVideoRatio,
): number {
  if (!ad) return 0;
  const { aspectRatio = 0 } = ad;
  return width / (aspectRatio > 0 ? aspectRatio : fallbackRatio);
}

/** The row of an ad in a feed. */
export function FeedAdItem({ item: { ad } }: { item: CachedNativeAd }) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  return (
    <NativeAdView
      adId={ad.loaderId}
      titleColor={theme['text-basic-color']}
      subtitleColor={theme['text-hint-color']}
      buttonColor={theme['color-primary-active']}
      style={{ width, height: calcMediaHeight(ad, width) + adFrameHeight }}
    />
  );
}
