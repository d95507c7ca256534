import { route } from '../core/navigation/feature';
import type { CommentsHeaderType } from '../core/navigation/navigate';

interface UserPostsParams {
  userId: string;
  /** The index of the tapped post in the grid. */
  index?: number;
  /** The tapped post. Its index may have changed since. */
  postId?: string;
}

interface PlayerPostsParams {
  playerId: string;
  season: string;
  index?: number;
  postId?: string;
}

export const feedRoutes = {
  feed: route(),
  tagFeed: route<{ tag: string }>(),
  userPosts: route<UserPostsParams>(),
  userLikesAndCommentsPosts: route<UserPostsParams>(),
  bestPlayerPosts: route<PlayerPostsParams>(),
  recentPlayerPosts: route<PlayerPostsParams>(),
  comments: route<{ postId: string; header: (typeof CommentsHeaderType)[keyof typeof CommentsHeaderType] }>(),
  playerComments: route<{ player: { id: string; season: string } }>(),
  squadComments: route<{ squadId: string }>(),
};
