import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Spinner } from '../../platform/views/Spinner';
import { Avatar } from '../../social/people/Avatar';
import { FeedActivityBar } from '../../social/posts/FeedActivityBar';
import { LinkedText } from '../../social/posts/LinkedText';
import { isBeingSent } from '../../social/posts/placeholders';
import { commentsString } from '../../social/posts/postLines';
import type { TextLinks } from '../../social/posts/useTextLinks';
import { DotMenuIcon, Text, TimeAgo, Touchable, TouchArea } from '../../ui';
import type { CommentsSession } from './CommentsSession';
import type { CommentRow } from './Threads';

const Avatar_SIZE = 25;
const Avatar_MARGIN = 6;
const CommentsChild_PADDING = 36;
const Text_FONT_SIZE = 14;
const Text_MARGIN_LEFT = 5;
const Text_MARGIN_VERTICAL = 5;
const LoadMore_HEIGHT = 25;
const MenuButton_WIDTH = 20;

interface Props extends CommentRow {
  session: CommentsSession;
  links: TextLinks;
}

export const CommentsListItem = memo(function CommentsListItem({ session, links, ...row }: Props) {
  const { comment, parentId, moreReplies, pending } = row;
  const { username, avatarPath } = comment.author;
  const hintColor = useTheme()['text-hint-color'];
  return (
    <View
      role="article"
      style={[styles.row, !!parentId && styles.reply, isBeingSent(comment) && styles.unsent]}
    >
      <Touchable
        aria-label={username}
        onPress={() => links.onUsernamePress(`@${username}`)}
        style={styles.avatar}
      >
        <TouchArea />
        <Avatar path={avatarPath} size={Avatar_SIZE} />
      </Touchable>
      <View style={styles.body}>
        <LinkedText {...links} plainMentions style={styles.text}>
          {commentsString([comment])}
        </LinkedText>
        <FeedActivityBar
          tiny
          time={<TimeAgo time={comment.created} bare />}
          likes={comment.meLikes}
          likesCount={comment.likesCount}
          onLikePress={() => session.like(row)}
          onCommentPress={() => session.reply({ username, parentId: parentId ?? comment.id })}
        />
        {comment.commentsCount > 0 && !parentId && (
          <Touchable disabled={pending} onPress={() => session.expandOrHide(row)} style={styles.link}>
            {pending ? (
              <Spinner size="small" color={hintColor} />
            ) : (
              <Text category="c1" appearance="hint">
                {moreReplies > 0 ? `  ---- View replies (${moreReplies})` : '  ---- Hide'}
              </Text>
            )}
          </Touchable>
        )}
      </View>
      <Touchable
        aria-label={tr('screens.comments.menu')}
        onPress={() => session.showMenu(row)}
        style={styles.menu}
      >
        <DotMenuIcon width={MenuButton_WIDTH} height={MenuButton_WIDTH} tintColor={hintColor} />
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingVertical: space(1),
  },
  reply: { paddingLeft: CommentsChild_PADDING },
  // While a comment is being sent, the server would refuse a like, a reply or a deletion.
  unsent: { opacity: 0.5, pointerEvents: 'none' },
  avatar: { marginHorizontal: Avatar_MARGIN, marginTop: Text_MARGIN_VERTICAL },
  body: { flex: 1 },
  text: {
    marginLeft: Text_MARGIN_LEFT,
    marginVertical: Text_MARGIN_VERTICAL,
    fontSize: Text_FONT_SIZE,
    lineHeight: 20,
  },
  link: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: LoadMore_HEIGHT,
    minWidth: TOUCH_TARGET,
    marginTop: space(2),
  },
  menu: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', paddingTop: Text_MARGIN_VERTICAL },
});
