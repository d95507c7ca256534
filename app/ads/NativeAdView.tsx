import { useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { logo } from '../core/media/images';
import { space } from '../core/theme/metrics';
import { makeStyles, useTheme } from '../core/theme/ThemeContext';
import { tr } from '../i18n/tr';
import { adNetwork } from '../platform/ads/adNetwork';
import { followAd } from '../platform/ads/FullScreenAd';
import { Icon, Picture, Text, Touchable, TouchArea } from '../ui';
import { FeedListItemText_VERTICAL_MARGIN, FeedListItemTitle_HEIGHT } from '../ui/posts/actionBarSizes';

const AdTagline_HEIGHT = 40;
const AdItemButton_HEIGHT = 40;

/** The height of everything but the picture. */
export const adFrameHeight =
  FeedListItemTitle_HEIGHT + AdTagline_HEIGHT + 2 * FeedListItemText_VERTICAL_MARGIN + AdItemButton_HEIGHT;

interface NativeAdViewProps {
  /** The loader id of an ad that is loaded and not yet disposed. */
  adId: string;
  /** The theme's colour is used when a colour is missing or empty. */
  titleColor?: string;
  subtitleColor?: string;
  buttonColor?: string;
  /** Sets the size; the picture fills the space left by the texts. By default it keeps its aspect ratio. */
  style?: StyleProp<ViewStyle>;
}

export function NativeAdView({ adId, style, ...colors }: NativeAdViewProps) {
  const styles = useStyles();
  const theme = useTheme();
  const titleColor = colors.titleColor || theme['text-basic-color'];
  const subtitleColor = colors.subtitleColor || theme['text-hint-color'];
  const buttonColor = colors.buttonColor || theme['color-primary-active'];
  const ad = adNetwork.nativeAd(adId);
  useEffect(() => adNetwork.nativeAdShown(adId), [adId]);
  if (!ad) return <View style={style} />;

  return (
    <View role="article" aria-label={tr('ad.advertisement')} style={style}>
      <View style={styles.header}>
        <Picture source={logo.imageSource} fit="contain" style={styles.logo} />
        <Text category="s1" numberOfLines={1} style={[styles.title, { color: titleColor }]}>
          {ad.title}
        </Text>
        <Text category="label" style={[styles.mark, { color: subtitleColor, borderColor: subtitleColor }]}>
          {tr('ad.label')}
        </Text>
      </View>
      <Picture
        source={{ uri: ad.pictures.wide }}
        style={[styles.picture, style ? styles.rest : { aspectRatio: ad.aspectRatio }]}
      />
      <Touchable role="link" onPress={() => followAd(ad)} style={styles.button}>
        <TouchArea />
        <Text category="s2" style={{ color: buttonColor }}>
          {ad.action}
        </Text>
        <Icon name="chevron-right-outline" fill={buttonColor} />
      </Touchable>
      <View style={styles.tagline}>
        <Text category="p2" numberOfLines={2} style={{ color: subtitleColor }}>
          {ad.tagline}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  header: {
    height: FeedListItemTitle_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(3),
  },
  logo: { width: 32, height: 32 },
  title: { flex: 1 },
  mark: { paddingHorizontal: space(2), paddingVertical: 1, borderWidth: 1, borderRadius: 6 },
  picture: { backgroundColor: theme['background-basic-color-3'] },
  rest: { flex: 1 },
  button: {
    height: AdItemButton_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space(3),
    backgroundColor: theme['color-primary-transparent-default'],
  },
  tagline: {
    height: AdTagline_HEIGHT,
    justifyContent: 'center',
    marginVertical: FeedListItemText_VERTICAL_MARGIN,
    paddingHorizontal: space(3),
  },
}));
