import { RECOMMENDED_POSTS_V1, RECOMMENDED_POSTS_V2, USER_FEED_QUERY } from '../../api/documents/feed';
import { rootStore } from '../../core/rootStore';

// The feed tab and whoever loads its feeds again must ask alike, or they fill different cached lists.

export const makeFeedVariables = (first = 5) => ({ first, offset: 0 });

export const followingRequest = () => ({ query: USER_FEED_QUERY, variables: makeFeedVariables() });

export const forYouRequest = () => ({
  query: rootStore.settings.feedVersion === 1 ? RECOMMENDED_POSTS_V1 : RECOMMENDED_POSTS_V2,
  variables: makeFeedVariables(),
});
