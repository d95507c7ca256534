import {
  RECOMMENDED_POSTS_V1,
  RECOMMENDED_POSTS_V2,
  USER_FEED_QUERY,
  USER_POSTS,
  USER_POSTS_GRID,
  userPostsBatchSize,
} from '../../api/documents/feed';
import { rootStore } from '../../core/rootStore';

// A screen and a refetch must use the same variables, or they fill different cached lists.

/** For a user's or a player's full posts. A larger page would block a phone for over 0.1 seconds. */
export const POSTS_PAGE_SIZE = 10;

export const makeFeedVariables = (first = 5) => ({ first, offset: 0 });

export const followingRequest = () => ({ query: USER_FEED_QUERY, variables: makeFeedVariables() });

export const forYouRequest = () => ({
  query: rootStore.settings.feedVersion === 1 ? RECOMMENDED_POSTS_V1 : RECOMMENDED_POSTS_V2,
  variables: makeFeedVariables(),
});

/** The requests for the user's own posts: the grid on their profile, and the list that opens from it. */
export function ownPostsRequests() {
  const userId = rootStore.auth.safeUid;
  return [
    { query: USER_POSTS_GRID, variables: { userId, ...makeFeedVariables(userPostsBatchSize) } },
    { query: USER_POSTS, variables: { userId, ...makeFeedVariables(POSTS_PAGE_SIZE) } },
  ];
}
