import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Postponed } from '../../ui';
import { FeedActivityBar_HEIGHT } from '../../ui/posts/actionBarSizes';
import { CommentsPreview } from './CommentsPreview';
import { FeedActivityBar, type FeedActivityBarProps } from './FeedActivityBar';
import type { LinkHandlers } from './LinkedText';
import { PostLine } from './PostLine';
import { type Liked, likedByLine, type PreviewedComment } from './postLines';

/** A squad or a player. */
export interface SocialItem extends Liked {
  meLikes: boolean;
  commentsCount: number;
  postsCount?: number | null;
  comments: readonly PreviewedComment[];
}

type FromItem = 'likes' | 'likesCount' | 'commentsCount' | 'postsCount';

export interface SocialBarProps extends LinkHandlers, Omit<FeedActivityBarProps, FromItem> {
  item: SocialItem;
  /** Shows only the actions, without the likes and comments under them. */
  shortVersion?: boolean;
  onLikedListPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const barRoom = { height: FeedActivityBar_HEIGHT };

/** The actions of a squad or a player, who liked it, and its last comments. */
export function SocialBar({
  item,
  shortVersion,
  onLikedListPress,
  onUsernamePress,
  onHashtagPress,
  onUrlPress,
  style,
  ...bar
}: SocialBarProps) {
  const links = { onUsernamePress, onHashtagPress, onUrlPress };
  return (
    <View style={style}>
      <Postponed of={item} style={barRoom}>
        <FeedActivityBar
          {...bar}
          likes={item.meLikes}
          likesCount={item.likesCount}
          commentsCount={item.commentsCount}
          postsCount={item.postsCount}
        />
      </Postponed>
      {!shortVersion && (
        <>
          <PostLine {...links} onPress={onLikedListPress}>
            {likedByLine(item)}
          </PostLine>
          <CommentsPreview {...links} comments={item.comments} onPress={bar.onCommentPress} />
        </>
      )}
    </View>
  );
}
