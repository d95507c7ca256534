import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import type { PostList } from '../../api/generated/postFragments';
import { buildLink, postShareItem } from '../../api/shareLinks';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { downloadPost } from '../../core/media/downloads';
import { CommentsHeaderType, type Destination, push } from '../../core/navigation/navigate';
import { makeProfileParams } from '../../core/navigation/profileParams';
import {
  ChatNavigatorNodes,
  FeedNavigatorNodes,
  ProfileNavigatorNodes,
  SquadNavigatorNodes,
} from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { haptics } from '../../platform/device/haptics';
import { share } from '../../platform/media/share';
import { MessageParams } from '../../social/MessageParams';
import { likePost } from '../../social/posts/postActions';
import { type TextLinks, useTextLinks } from '../../social/posts/useTextLinks';

type PostAction = (post: PostList) => void;

export interface PostActions {
  links: TextLinks;
  /** A single tap on the picture. */
  onPress?: PostAction;
  onHeaderPress: PostAction;
  onMenuPress: PostAction;
  onLikePress: PostAction;
  onCommentPress: PostAction;
  onSharePress: PostAction;
  onSendPress: PostAction;
  onDownloadPress: PostAction;
  onLikesListPress: PostAction;
  onPlayersPress: PostAction;
  onPlayerPress: (id: string, season: string) => void;
  /** `y` is the top edge of the tapped row in the window. */
  onAddCommentPress?: (post: PostList, smile: string | undefined, y: number) => void;
}

const commentsOf = ({ id }: PostList): Destination => [
  FeedNavigatorNodes.Comments,
  { postId: id, header: CommentsHeaderType.Short },
];

const detailsOf = (id: string, season: string, fullname = ''): Destination => [
  SquadNavigatorNodes.PlayerDetails,
  { id, season, fullname, platform: rootStore.profile.platform },
];

/** Returns the screen that a tap on a post's picture opens. */
function postDestination(post: PostList): Destination | undefined {
  const { contentType, squad, player } = post.content ?? {};
  if (contentType === 'video') return undefined;
  if (squad) return [SquadNavigatorNodes.Squad, { squad }];
  return player ? detailsOf(player.id, player.season, player.fullname) : commentsOf(post);
}

let isSharing = false;

/** Shares a link to a post, unless the user leaves the screen before the link is ready. */
async function sharePost({ id, content }: PostList, isFocused: () => boolean): Promise<void> {
  if (isSharing) return;
  isSharing = true;
  const url = await resultOrShowError('Share post', buildLink(postShareItem(content?.url ?? '', id)));
  if (url && isFocused()) await resultOrShowError('Share post', share.link(url));
  isSharing = false;
}

/** Returns a post's actions. Each screen adds the menu, because it must react to the user's choice. */
export function usePostActions(): Omit<PostActions, 'onMenuPress'> {
  const navigation = useNavigation();
  const links = useTextLinks();
  return useMemo(() => {
    function open(destination?: Destination) {
      if (!destination) return;
      // Closes the quick comment bar, because a comments screen shows the same draft.
      rootStore.keyboardStore.close();
      push(navigation, ...destination);
    }
    return {
      links,
      onPress: (post) => open(postDestination(post)),
      onHeaderPress: ({ author }) => open([ProfileNavigatorNodes.UserByIdProfile, makeProfileParams(author)]),
      onCommentPress: (post) => open(commentsOf(post)),
      onLikesListPress: ({ id }) => open([ProfileNavigatorNodes.LikedList, { id }]),
      onPlayersPress: ({ id }) => open([SquadNavigatorNodes.FeaturesList, { postId: id }]),
      onPlayerPress: (id, season) => open(detailsOf(id, season)),
      onLikePress(post) {
        likePost(post);
        haptics.play('impactMedium');
      },
      onSharePress: (post) => void sharePost(post, navigation.isFocused),
      onSendPress: (post) =>
        actionWithPermissionCheck('message', () =>
          push(navigation, ChatNavigatorNodes.Conversations, MessageParams.fromRepost(post).data),
        ),
      onDownloadPress: downloadPost,
    };
  }, [navigation, links]);
}
