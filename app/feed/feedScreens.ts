import type { ScreensOf } from '../core/navigation/feature';
import { PostCommentsContainer } from './comments/PostCommentsContainer';
import { PlayerCommentsContainer, SquadCommentsContainer } from './comments/TopicComments';
import type { feedRoutes } from './feedRoutes';
import { PlayerPosts, TagFeed, UserPosts } from './lists/postFeeds';
import { UserFeed } from './lists/UserFeed';

export const screens: ScreensOf<typeof feedRoutes> = {
  feed: UserFeed,
  tagFeed: TagFeed,
  userPosts: UserPosts,
  userLikesAndCommentsPosts: UserPosts,
  bestPlayerPosts: PlayerPosts,
  recentPlayerPosts: PlayerPosts,
  comments: PostCommentsContainer,
  playerComments: PlayerCommentsContainer,
  squadComments: SquadCommentsContainer,
};
