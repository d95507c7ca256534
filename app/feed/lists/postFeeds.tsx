import {
  FEED_BY_TAG_QUERY,
  PLAYER_BEST_POSTS,
  PLAYER_RECENT_POSTS,
  USER_LIKES_AND_COMMENTS,
  USER_POSTS,
} from '../../api/documents/feed';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { makeFeedVariables, postsPageSize } from '../../social/posts/feedRequests';
import { noPostsBy } from '../../social/posts/noPosts';
import { usePagedQuery } from '../../ui';
import { FeedContainer } from './FeedContainer';

export function TagFeed({ route }: ScreenProps<'tagFeed'>) {
  const posts = usePagedQuery(FEED_BY_TAG_QUERY, {
    variables: { tag: route.params.tag, ...makeFeedVariables(15) },
    path: 'posts',
  });
  return <FeedContainer posts={posts} label="TagFeed" />;
}

/** A feed that is opened from a grid begins with the post that was tapped there. */
const fromTappedPost = <Owner extends object>(owner: Owner, index = 0) =>
  ({
    variables: { ...owner, first: postsPageSize, offset: index },
    path: 'posts',
  }) as const;

/** The posts that a user has written, or those he has liked or commented on. */
export function UserPosts({ route, navigation }: ScreenProps<'userPosts' | 'userLikesAndCommentsPosts'>) {
  const { userId, index } = route.params;
  const areWritten = route.name === 'userPosts';
  const query = areWritten ? USER_POSTS : USER_LIKES_AND_COMMENTS;
  const posts = usePagedQuery(query, fromTappedPost({ userId }, index));
  const addPost = () => navigate(navigation, 'contentEditor');
  const empty = areWritten ? noPostsBy(userId === rootStore.auth.uid, addPost) : undefined;
  return <FeedContainer posts={posts} label="UserFeed" empty={empty} />;
}

/** The best or the latest posts that show a player's card. */
export function PlayerPosts({ route }: ScreenProps<'bestPlayerPosts' | 'recentPlayerPosts'>) {
  const { playerId, season, index } = route.params;
  const query = route.name === 'bestPlayerPosts' ? PLAYER_BEST_POSTS : PLAYER_RECENT_POSTS;
  const posts = usePagedQuery(query, fromTappedPost({ playerId, season }, index));
  return <FeedContainer posts={posts} label="UserFeed" />;
}
