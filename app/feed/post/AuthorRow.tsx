import { StyleSheet, View } from 'react-native';

import type { PostList } from '../../api/generated/postFragments';
import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Avatar } from '../../social/people/Avatar';
import { awardTitles, showAchievementMessage, trophyImage } from '../../social/people/trophies';
import { glyph, Picture, Text, TimeAgo, TopBarAction, Touchable } from '../../ui';
import { FeedListItemText_HORIZONTAL_MARGIN, FeedListItemTitle_HEIGHT } from '../../ui/posts/actionBarSizes';

const menuIcon = glyph('more-horizontal-outline');
const AVATAR_SIZE = 40;

interface Props {
  post: PostList;
  onPress: () => void;
  onMenuPress: () => void;
}

export function AuthorRow({ post: { author, created, achievement }, onPress, onMenuPress }: Props) {
  const quiet = useTheme()['color-primary-100'];
  return (
    <View style={styles.row}>
      <Touchable onPress={onPress} style={styles.author}>
        <Avatar path={author.avatarPath} size={AVATAR_SIZE} badges={author.activeBadges} />
        <View style={styles.names}>
          <Text category="s2" numberOfLines={1}>
            {author.username}
          </Text>
          <Text category="c1" appearance="hint" numberOfLines={1}>
            <TimeAgo time={created} />
          </Text>
        </View>
      </Touchable>
      <TopBarAction
        icon={menuIcon}
        tintColor={quiet}
        accessibilityLabel={tr('screens.posts.menu')}
        onPress={onMenuPress}
      />
      {!!achievement && (
        <Touchable aria-label={awardTitles.trophy} onPress={() => showAchievementMessage(achievement)}>
          <Picture source={trophyImage({ type: achievement })} fit="contain" style={styles.trophy} />
        </Touchable>
      )}
    </View>
  );
}

/** The placeholder for `AuthorRow` during a fling. */
export function LightAuthorRow({ post }: Pick<Props, 'post'>) {
  const backgroundColor = useTheme()['background-basic-color-2'];
  return (
    <View style={styles.row}>
      <View style={[styles.blankAvatar, { backgroundColor }]} />
      <Text category="s2" numberOfLines={1} style={styles.names}>
        {post.author.username}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: FeedListItemTitle_HEIGHT,
    paddingHorizontal: FeedListItemText_HORIZONTAL_MARGIN,
  },
  author: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: space(4) },
  blankAvatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    marginEnd: space(4),
  },
  names: { flex: 1 },
  trophy: { width: 40, height: 40, margin: 2 },
});
