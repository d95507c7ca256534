import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';

import { updateCachedFields, updateCachedLists } from '../../api/cacheUpdates';
import { FOLLOW } from '../../api/documents/relations';
import type { ActivityList } from '../../api/generated/activity';
import type { FOLLOW_Data } from '../../api/generated/relations';
import type { UserDetails } from '../../api/generated/userFragments';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { rootStore } from '../../core/rootStore';
import { dropSecondTap } from '../../platform/taps/taps';
import { followingRequest } from '../posts/feedRequests';

export type Followable = Pick<UserDetails, 'id' | 'meFollowingUser'>;

/** Updates the flag's copies in activity entries, which use it to offer following back. */
export function markActivityFollowed(cache: ApolloCache, userId: string, following: boolean): void {
  const entryIds = new Set<string>();
  updateCachedLists(cache, { field: 'activityV2' }, (entries) => {
    for (const entry of entries) entryIds.add(entry.__ref);
    return entries;
  });
  for (const id of entryIds) {
    cache.modify<Pick<ActivityList, 'meFollowingUser'>>({
      id,
      fields: {
        meFollowingUser: (cached, { readField }) =>
          cached !== null && readField('userId') === userId ? following : cached,
      },
    });
  }
}

/** In the response, `follower` is the user who is followed, and `me` is the current user. */
function cacheFollow(cache: ApolloCache, { me, follower, following }: FOLLOW_Data['follow']): void {
  // Data that was loaded during the request may already contain and count the change.
  let isNew = true;
  updateCachedFields<UserDetails>(cache, follower, {
    meFollowingUser(cached) {
      isNew = cached !== following;
      return following;
    },
  });
  const moved = (count: number) => (isNew ? Math.max(0, count + (following ? 1 : -1)) : count);
  updateCachedFields<UserDetails>(cache, follower, { followersCount: moved });
  updateCachedFields<UserDetails>(cache, me, { followingCount: moved });
  markActivityFollowed(cache, follower, following);
}

/** The options for `FOLLOW`, which toggles: the response contains the new state. */
export function makeFollowMutationOptions(user: Followable) {
  const follow: FOLLOW_Data['follow'] = {
    __typename: 'FollowResponse',
    me: rootStore.auth.safeUid,
    myUsername: rootStore.auth.username ?? '',
    follower: user.id,
    following: !user.meFollowingUser,
    image: '',
  };
  return {
    variables: { userId: user.id, created: new Date().toISOString() },
    context: { intent: follow.following },
    optimisticResponse: { follow },
    refetchQueries: [followingRequest()],
    update(cache: ApolloCache, { data }: { data?: FOLLOW_Data | null }) {
      if (data) cacheFollow(cache, data.follow);
    },
  };
}

/** Returns a function that follows or unfollows a user. It shows at once and is reverted on failure. */
export function useFollow(): (user: Followable) => Promise<unknown> {
  const client = useApolloClient();
  return useCallback(
    (user) => {
      // The second tap of a double tap would undo the first.
      dropSecondTap();
      return resultOrShowError(
        'Follow press',
        client.mutate({ mutation: FOLLOW, ...makeFollowMutationOptions(user) }),
      );
    },
    [client],
  );
}
