import {
  FEED_BY_TAG_QUERY,
  PLAYER_BEST_POSTS,
  PLAYER_RECENT_POSTS,
  USER_LIKES_AND_COMMENTS,
  USER_POSTS,
  userPostsBatchSize,
} from '../../api/documents/feed';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate, type Navigation } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { makeFeedVariables } from '../../social/posts/feedRequests';
import { type EmptyStateParams, usePagedQuery } from '../../ui';
import { FeedContainer } from './FeedContainer';

export function TagFeed({ route }: ScreenProps<'tagFeed'>) {
  const posts = usePagedQuery(FEED_BY_TAG_QUERY, {
    variables: { tag: route.params.tag, ...makeFeedVariables(15) },
    path: 'posts',
    fetchPolicy: 'cache-first',
  });
  return <FeedContainer posts={posts} label="TagFeed" />;
}

/** A feed that is opened from a grid begins with the post that was tapped there. */
const fromTappedPost = <Owner extends object>(owner: Owner, index = 0) =>
  ({
    variables: { ...owner, first: userPostsBatchSize, offset: index },
    path: 'posts',
    pageSize: Math.max(15, Math.floor(1.5 * index) + 2),
  }) as const;

const noPosts: EmptyStateParams = {
  title: tr('screens.posts.empty.title'),
  subtitle: tr('screens.posts.empty.subtitle'),
  sign: 'image-outline',
  alignTop: true,
};

const noOwnPosts = (navigation: Navigation): EmptyStateParams => ({
  ...noPosts,
  title: tr('screens.posts.emptyMe.title'),
  subtitle: tr('screens.posts.emptyMe.subtitle'),
  buttonTitle: tr('screens.posts.emptyMe.button'),
  onPress() {
    navigate(navigation, 'contentEditor');
  },
});

/** The posts that a user has written, or those he has liked or commented on. */
export function UserPosts({ route, navigation }: ScreenProps<'userPosts' | 'userLikesAndCommentsPosts'>) {
  const { userId, index } = route.params;
  const query = route.name === 'userPosts' ? USER_POSTS : USER_LIKES_AND_COMMENTS;
  const posts = usePagedQuery(query, fromTappedPost({ userId }, index));
  const empty = userId === rootStore.auth.uid ? noOwnPosts(navigation) : noPosts;
  return <FeedContainer posts={posts} label="UserFeed" empty={empty} />;
}

/** The best or the latest posts that show a player's card. */
export function PlayerPosts({ route }: ScreenProps<'bestPlayerPosts' | 'recentPlayerPosts'>) {
  const { playerId, season, index } = route.params;
  const query = route.name === 'bestPlayerPosts' ? PLAYER_BEST_POSTS : PLAYER_RECENT_POSTS;
  const posts = usePagedQuery(query, fromTappedPost({ playerId, season }, index));
  return <FeedContainer posts={posts} label="UserFeed" empty={noPosts} />;
}
