import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { CommentsButton, LikeButton, ShareButton, Text } from '../../ui';
import { FeedActivityBar_HEIGHT, FeedActivityBarSmall_HEIGHT } from '../../ui/posts/actionBarSizes';
import { DownloadButton, PlayerPostsButton, SendButton } from '../../ui/posts/PostButtons';
import type { CopilotContext } from '../../ui/Step';
import { RepostSquadButton } from './RepostSquadButton';

export interface FeedActivityBarProps {
  likes?: boolean;
  likesCount?: number;
  commentsCount?: number;
  /** How many posts show a player. Their button is hidden only if this is missing, not for 0. */
  postsCount?: number | null;
  time?: ReactNode;
  /** The layout in a comment's row. */
  tiny?: boolean;
  /** The layout under a card in a grid. Takes precedence over `tiny`. */
  playerTiny?: boolean;
  tintColor?: string;
  shareEnabled?: boolean;
  sendEnabled?: boolean;
  downloadEnabled?: boolean;
  /** Shows the button that copies a squad. It calls `onViewPress`. */
  squad?: boolean;
  squadCount?: number;
  shareContext?: CopilotContext;
  sendContext?: CopilotContext;
  downloadContext?: CopilotContext;
  playerPostsContext?: CopilotContext;
  onLikePress?: () => void;
  onCommentPress?: () => void;
  onPlayerPostsPress?: () => void;
  onSharePress?: () => void;
  onViewPress?: () => void;
  onSendPress?: () => void;
  onDownloadPress?: () => void;
}

/** The row of actions under a post, a comment, a player or a squad. */
export function FeedActivityBar(props: FeedActivityBarProps) {
  const { likes = false, likesCount = 0, commentsCount = 0, postsCount, time, playerTiny, tintColor } = props;
  const tiny = props.tiny && !playerTiny;
  const form = { tiny, playerTiny, tintColor };
  const underCard = { minWidth: (useWindowDimensions().width / 3) * 0.8 };
  return (
    <View
      style={[styles.row, playerTiny ? [styles.playerTiny, underCard] : tiny ? styles.tiny : styles.regular]}
    >
      {!!time && (
        <Text category="c1" appearance="hint" numberOfLines={1} style={styles.time}>
          {time}
        </Text>
      )}
      <LikeButton {...form} likes={likes} count={likesCount} onPress={props.onLikePress} />
      <CommentsButton {...form} count={commentsCount} onPress={props.onCommentPress} />
      {typeof postsCount === 'number' && (
        <PlayerPostsButton
          {...form}
          count={postsCount}
          context={props.playerPostsContext}
          onPress={props.onPlayerPostsPress}
        />
      )}
      {props.shareEnabled && !tiny && (
        <ShareButton tintColor={tintColor} context={props.shareContext} onPress={props.onSharePress} />
      )}
      {props.squad && (
        <RepostSquadButton tintColor={tintColor} squadCount={props.squadCount} onPress={props.onViewPress} />
      )}
      {props.sendEnabled && (
        <SendButton tintColor={tintColor} context={props.sendContext} onPress={props.onSendPress} />
      )}
      {props.downloadEnabled && (
        <DownloadButton
          tintColor={tintColor}
          context={props.downloadContext}
          onPress={props.onDownloadPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The gap keeps the touch areas of two icons without a count from overlapping.
  regular: { height: FeedActivityBar_HEIGHT, paddingTop: 2, paddingLeft: 6, gap: 10 },
  tiny: { minHeight: FeedActivityBarSmall_HEIGHT, paddingTop: 2, paddingLeft: 6, flexWrap: 'wrap' },
  playerTiny: {
    gap: 4,
    height: FeedActivityBar_HEIGHT,
    paddingTop: 5,
    justifyContent: 'space-between',
  },
  time: { minWidth: 30 },
});
