/*
 * Lays out a squad in a list, with what differs between the kinds of squad supplied by the caller.
 * The outer pressable and the title both call the same `onPress`, so a tap nearly anywhere opens
 * the squad, while the avatar and the social bar have handlers of their own. Avatar and accessory
 * are wrapped in `Postponed`, but `children` are drawn as they come, so a caller with costly
 * content wraps it itself.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { SquadList } from '../../api/generated/squadFragments';
import { stringTrimmer } from '../../core/text/format';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { Avatar } from '../../social/people/Avatar';
import { SocialBar } from '../../social/posts/SocialBar';
import { Postponed, Text, Touchable } from '../../ui';
import { FeedListItemText_HORIZONTAL_MARGIN } from '../../ui/posts/actionBarSizes';
import { useSquadLike } from '../model/useSquadLike';
import type { SquadLinks } from './squadLinks';

/**
 * Used for the picture and for the box around it. They must agree, or the title would shift when
 * the postponed avatar appears.
 */
const AVATAR = 40;

interface Props {
  /**
   * Fantasy squads are passed here too, so only fields that both kinds have may be read.
   */
  squad: SquadList;
  /**
   * The profile, comment and liked-list handlers may be absent, and a tap then does nothing.
   */
  links: SquadLinks;
  /**
   * The formation's title for a regular squad, the author's name for a fantasy one.
   */
  description: string;
  /** Shown at the end of the first row. */
  accessory: ReactNode;
  /**
   * Nested pressables don't fire together: the innermost one takes the touch, so a tap on the
   * title calls this once.
   */
  onPress(): void;
  children: ReactNode;
}

/** The layout shared by regular and fantasy squads: the author above, the likes and comments below. */
export function SquadRow({ squad, links, description, accessory, onPress, children }: Props) {
  const styles = useStyles();
  const like = useSquadLike();
  const { author } = squad;
  return (
    // Not a button for screen readers, because it contains buttons. The squad's name is the button.
    <Pressable testID="squad-row" accessible={false} tabIndex={-1} onPress={onPress} style={styles.row}>
      <View style={styles.head}>
        <Postponed of={squad} style={styles.avatar}>
          <Touchable aria-label={author.username} onPress={() => links.onProfilePress?.(author)}>
            <Avatar path={author.avatarPath} badges={author.activeBadges} size={AVATAR} />
          </Touchable>
        </Postponed>
        <Touchable onPress={onPress} style={styles.titles}>
          <Text category="s1" numberOfLines={1}>
            {stringTrimmer(squad.name, 25)}
          </Text>
          <Text category="p2" appearance="hint" numberOfLines={1}>
            {description}
          </Text>
        </Touchable>
        <Postponed of={squad} style={styles.accessory}>
          {accessory}
        </Postponed>
      </View>
      {children}
      <SocialBar
        item={squad}
        onLikePress={() => like(squad)}
        onCommentPress={() => links.onCommentPress?.(squad)}
        onLikedListPress={() => links.onLikedListPress?.(squad)}
        onUsernamePress={links.onUsernamePress}
        onHashtagPress={links.onHashtagPress}
        style={styles.social}
      />
    </Pressable>
  );
}

/**
 * The head has a fixed height of 52, which leaves 6 above and below the avatar of 40. The social
 * bar's padding is reduced by the margin that its texts bring along, so that they line up with the
 * head, whose padding is `space(4)`.
 */
const useStyles = makeStyles((theme) => ({
  row: {
    paddingTop: space(2),
    paddingBottom: space(3),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
  },
  head: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
  },
  avatar: { width: AVATAR, height: AVATAR },
  titles: { flex: 1 },
  accessory: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  social: { marginTop: space(1), paddingHorizontal: space(4) - FeedListItemText_HORIZONTAL_MARGIN },
}));
