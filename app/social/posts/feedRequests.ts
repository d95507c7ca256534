import {
  RECOMMENDED_POSTS_V1,
  RECOMMENDED_POSTS_V2,
  USER_FEED_QUERY,
  USER_POSTS,
  USER_POSTS_GRID,
  userPostsBatchSize,
} from '../../api/documents/feed';
import { rootStore } from '../../core/rootStore';

// A screen and whoever loads its posts again must ask alike, or they fill different cached lists.

/** Of a user's or a player's posts in full. More at once would hold a phone for longer than a tenth of a second. */
export const POSTS_PAGE_SIZE = 10;

export const makeFeedVariables = (first = 5) => ({ first, offset: 0 });

export const followingRequest = () => ({ query: USER_FEED_QUERY, variables: makeFeedVariables() });

export const forYouRequest = () => ({
  query: rootStore.settings.feedVersion === 1 ? RECOMMENDED_POSTS_V1 : RECOMMENDED_POSTS_V2,
  variables: makeFeedVariables(),
});

/** The user's own posts: the grid on his profile, and the list that opens from it. */
export function ownPostsRequests() {
  const userId = rootStore.auth.safeUid;
  return [
    { query: USER_POSTS_GRID, variables: { userId, ...makeFeedVariables(userPostsBatchSize) } },
    { query: USER_POSTS, variables: { userId, ...makeFeedVariables(POSTS_PAGE_SIZE) } },
  ];
}
