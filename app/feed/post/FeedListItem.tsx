import { memo, useRef } from 'react';
import { View } from 'react-native';

import type { PostList } from '../../api/generated/postFragments';
import { makeStyles } from '../../core/theme/ThemeContext';
import { AddComment, addComment_HEIGHT } from '../../social/comments/AddComment';
import { CommentsPreview } from '../../social/posts/CommentsPreview';
import { FeedActivityBar } from '../../social/posts/FeedActivityBar';
import type { LikeHandle } from '../../social/posts/Like';
import { PostLine } from '../../social/posts/PostLine';
import { featuresString, likedByLine } from '../../social/posts/postLines';
import { FeedCopilotScreen } from '../../tours/tours';
import { Postponed } from '../../ui';
import {
  FeedActivityBar_HEIGHT,
  FeedListItemText_VERTICAL_MARGIN,
  FeedListItemTitle_HEIGHT,
} from '../../ui/posts/actionBarSizes';
import { AuthorRow, LightAuthorRow } from './AuthorRow';
import { PostMedia } from './PostMedia';
import { TouchableMedia } from './TouchableMedia';
import type { PostActions } from './usePostActions';

interface Props {
  post: PostList;
  /** Keep it stable between renders, or every row re-renders. */
  actions: PostActions;
  /** The feed's tour points at the buttons of this post. */
  showCopilot?: boolean;
  /** Ends with the post's text: no tagged players, no last comments, no quick comment. */
  aboveComments?: boolean;
}

/** One post, as wide as the screen. */
export const FeedListItem = memo(function FeedListItem({ post, actions, showCopilot, aboveComments }: Props) {
  const styles = useStyles();
  const heart = useRef<LikeHandle>(null);
  const tour = showCopilot ? FeedCopilotScreen.getInstance() : undefined;
  const isPicture = !!post.content && post.content.contentType !== 'video';
  const { links } = actions;
  const openComments = () => actions.onCommentPress(post);
  const open = actions.onPress && (() => actions.onPress?.(post));

  function like() {
    actions.onLikePress(post);
    heart.current?.animate();
  }

  return (
    <View testID="post" style={[styles.card, aboveComments ? styles.aboveComments : styles.inFeed]}>
      <Postponed of={post} standIn={<LightAuthorRow post={post} />} style={styles.author}>
        <AuthorRow
          post={post}
          onPress={() => actions.onHeaderPress(post)}
          onMenuPress={() => actions.onMenuPress(post)}
        />
      </Postponed>
      <TouchableMedia onPress={open} onLike={like}>
        <PostMedia content={post.content} author={post.author.username} onOpen={open} heart={heart} />
      </TouchableMedia>
      <Postponed of={post} style={styles.bar}>
        <FeedActivityBar
          likes={post.meLikes}
          likesCount={post.likesCount}
          commentsCount={post.commentsCount}
          shareEnabled={isPicture}
          sendEnabled={isPicture}
          downloadEnabled={isPicture && post.myPost}
          shareContext={tour?.getContext('ShareButton')}
          sendContext={tour?.getContext('MessageButton')}
          downloadContext={tour?.getContext('SaveButton')}
          onLikePress={like}
          onCommentPress={openComments}
          onSharePress={() => actions.onSharePress(post)}
          onSendPress={() => actions.onSendPress(post)}
          onDownloadPress={() => actions.onDownloadPress(post)}
        />
      </Postponed>
      <PostLine {...links} onPress={() => actions.onLikesListPress(post)}>
        {likedByLine(post)}
      </PostLine>
      {!aboveComments && (
        <PostLine onPlayerPress={actions.onPlayerPress} onPress={() => actions.onPlayersPress(post)}>
          {featuresString(post.players)}
        </PostLine>
      )}
      <PostLine {...links}>{post.text}</PostLine>
      {!aboveComments && (
        <>
          <CommentsPreview {...links} comments={post.lastComments} onPress={openComments} />
          <Postponed of={post} style={styles.addComment}>
            <AddComment onPress={(smile, y) => actions.onAddCommentPress?.(post, smile, y)} />
          </Postponed>
        </>
      )}
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  card: {
    overflow: 'hidden',
    paddingBottom: FeedListItemText_VERTICAL_MARGIN,
    backgroundColor: theme['background-basic-color-1'],
  },
  inFeed: { minHeight: 300 },
  aboveComments: {
    borderBottomWidth: 1,
    borderColor: theme['border-basic-color-3'],
  },
  author: { height: FeedListItemTitle_HEIGHT },
  // Keeps the buttons' touch areas off the picture.
  bar: { height: FeedActivityBar_HEIGHT, marginTop: 6 },
  addComment: { height: addComment_HEIGHT },
}));
