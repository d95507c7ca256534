import { RECOMMENDED_POSTS_V1, RECOMMENDED_POSTS_V2, USER_FEED_QUERY } from '../../api/documents/feed';
import { rootStore } from '../../core/rootStore';

// The feed tab and whoever loads its feeds again must ask alike, or they fill different cached lists.

/** Of a user's or a player's posts. More at once would hold a phone for longer than a tenth of a second. */
export const postsPageSize = 10;

export const makeFeedVariables = (first = 5) => ({ first, offset: 0 });

export const followingRequest = () => ({ query: USER_FEED_QUERY, variables: makeFeedVariables() });

export const forYouRequest = () => ({
  query: rootStore.settings.feedVersion === 1 ? RECOMMENDED_POSTS_V1 : RECOMMENDED_POSTS_V2,
  variables: makeFeedVariables(),
});
