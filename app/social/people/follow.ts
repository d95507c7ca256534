import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';

import { updateCachedFields, updateCachedLists } from '../../api/cacheUpdates';
import { FOLLOW } from '../../api/documents/relations';
import type { ActivityList } from '../../api/generated/activity';
import type { FOLLOW_Data } from '../../api/generated/relations';
import type { UserDetails } from '../../api/generated/userFragments';
import { rootStore } from '../../core/rootStore';
import { dropSecondTap } from '../../platform/taps/taps';
import { followingRequest } from '../posts/feedRequests';
import { answerOf } from '../posts/postActions';

export type Followable = Pick<UserDetails, 'id' | 'meFollowingUser'>;

/** Activity entries carry a copy of the flag, from which they offer to follow back. */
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
        meFollowingUser: (held, { readField }) =>
          held !== null && readField('userId') === userId ? following : held,
      },
    });
  }
}

/** In the answer, `follower` is the user who is followed, and `me` the one who follows him. */
function cacheFollow(cache: ApolloCache, { me, follower, following }: FOLLOW_Data['follow']): void {
  // What was loaded while the request was under way may know of it, and counts it already.
  let isNews = true;
  updateCachedFields<UserDetails>(cache, follower, {
    meFollowingUser(held) {
      isNews = held !== following;
      return following;
    },
  });
  const moved = (count: number) => (isNews ? Math.max(0, count + (following ? 1 : -1)) : count);
  updateCachedFields<UserDetails>(cache, follower, { followersCount: moved });
  updateCachedFields<UserDetails>(cache, me, { followingCount: moved });
  markActivityFollowed(cache, follower, following);
}

/** For `FOLLOW`, which toggles: the answer tells the new state. */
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

/** Follows a user, or ends following him. It shows at once wherever he is drawn, and is taken back on failure. */
export function useFollow(): (user: Followable) => Promise<unknown> {
  const client = useApolloClient();
  return useCallback(
    (user) => {
      // That of a double tap would undo the first.
      dropSecondTap();
      return answerOf(
        'Follow press',
        client.mutate({ mutation: FOLLOW, ...makeFollowMutationOptions(user) }),
      );
    },
    [client],
  );
}
