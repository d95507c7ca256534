/*
 * Provides the small bars that belong to a library tile: the author strip, the like toggle and the
 * settings button. CreatorBar takes the others or any further buttons as children, while LikeBar
 * and SettingsBar share their props and icon size. They hold no state: likes and counts come in as
 * props, and taps go out through onPress, except that CreatorBar itself navigates to the author's
 * profile.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { avatarPlaceholderThumb } from '../../../core/media/images';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { push } from '../../../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../../../core/navigation/profileParams';
import { ProfileNavigatorNodes } from '../../../core/navigation/routes';
import { space } from '../../../core/theme/metrics';
import { useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { Icon, Picture, Text, Touchable, TouchArea } from '../../../ui';
import { FeedActivityBarIcon_SIZE } from '../../../ui/posts/actionBarSizes';
import { LIKED_COLOR, LikeToggle } from '../../../ui/posts/PostButtons';
import { TILE_RADIUS } from '../lists/Tile';

/**
 * Only the name and the avatar path are needed, because the profile is opened by username and not
 * by id.
 */
interface CreatorBarProps {
  author: { username: string; avatarPath: string };
  style?: StyleProp<ViewStyle>;
  /** Buttons at its right end. */
  children?: ReactNode;
}

/** The strip across the bottom of a tile. It opens the author's profile. */
export function CreatorBar({ author: { username, avatarPath }, style, children }: CreatorBarProps) {
  const navigation = useNavigation();
  const openProfile = () =>
    push(navigation, ProfileNavigatorNodes.UserByNameProfile, makeProfileParamsFromUsername(username));
  // The children stand beside the touchable author area, not in it, so pressing one of them
  // doesn't open the profile. The author area has flex 1 and takes the remaining width, which
  // pushes the children to the right end and cuts a long username to one line.
  return (
    <View style={[styles.strip, style]}>
      <Touchable onPress={openProfile} style={styles.author}>
        <Picture
          source={avatarPath ? new RemoteImage(avatarPath).imageSource : undefined}
          fallback={avatarPlaceholderThumb.imageSource}
          style={styles.avatar}
        />
        <Text category="c1" status="control" numberOfLines={1} style={styles.username}>
          {username}
        </Text>
      </Touchable>
      {children}
    </View>
  );
}

interface ButtonProps {
  onPress(): void;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Spread into each Icon, so the heart and the settings icon stay equally large.
 */
const iconSize = { width: FeedActivityBarIcon_SIZE, height: FeedActivityBarIcon_SIZE };

export function LikeBar({
  likes,
  count,
  onPress,
  tintColor,
  style,
}: ButtonProps & { likes: boolean; count: number }) {
  const quiet = useTheme()['color-primary-100'];
  // A liked item shows LIKED_COLOR even if the caller passes a tintColor. That prop only replaces
  // the theme's colour while the item isn't liked. The count below takes the same colour as the
  // heart.
  const color = likes ? LIKED_COLOR : (tintColor ?? quiet);
  return (
    <LikeToggle likes={likes} count={count} onPress={onPress} style={[styles.like, style]}>
      <Icon name={likes ? 'heart' : 'heart-outline'} {...iconSize} tintColor={color} />
      <Text category="c2" style={{ color }}>
        {count}
      </Text>
    </LikeToggle>
  );
}

/**
 * The button shows only an icon, so its aria-label is the one text that a screen reader can
 * announce.
 */
export function SettingsBar({ onPress, tintColor, style }: ButtonProps) {
  const quiet = useTheme()['color-primary-100'];
  return (
    <Touchable aria-label={tr('common.settings')} onPress={onPress} style={style}>
      <TouchArea />
      <Icon name="settings-2-outline" {...iconSize} tintColor={tintColor ?? quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomLeftRadius: TILE_RADIUS,
    borderBottomRightRadius: TILE_RADIUS,
    // The same in both themes, since it lies on the picture.
    backgroundColor: '#00000099',
  },
  author: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    padding: space(1),
  },
  avatar: { width: 18, height: 18, borderRadius: 9 },
  username: { flex: 1, fontSize: 12 },
  like: { alignItems: 'center' },
});
