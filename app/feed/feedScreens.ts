import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import { PostCommentsContainer } from './comments/PostCommentsContainer';
import { PlayerCommentsContainer, SquadCommentsContainer } from './comments/TopicComments';
import type { feedRoutes } from './feedRoutes';

export const screens: ScreensOf<typeof feedRoutes> = {
  feed: Placeholder,
  tagFeed: Placeholder,
  userPosts: Placeholder,
  userLikesAndCommentsPosts: Placeholder,
  bestPlayerPosts: Placeholder,
  recentPlayerPosts: Placeholder,
  comments: PostCommentsContainer,
  playerComments: PlayerCommentsContainer,
  squadComments: SquadCommentsContainer,
  createPost: Placeholder,
  shareSquadPost: Placeholder,
  sharePlayerPost: Placeholder,
};
