import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { feedRoutes } from './feedRoutes';

export const screens: ScreensOf<typeof feedRoutes> = {
  feed: Placeholder,
  tagFeed: Placeholder,
  userPosts: Placeholder,
  userLikesAndCommentsPosts: Placeholder,
  bestPlayerPosts: Placeholder,
  recentPlayerPosts: Placeholder,
  comments: Placeholder,
  playerComments: Placeholder,
  squadComments: Placeholder,
  createPost: Placeholder,
  shareSquadPost: Placeholder,
  sharePlayerPost: Placeholder,
};
