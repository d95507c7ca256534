import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';

import { updateCachedFields } from '../../api/cacheUpdates';
import { FOLLOW } from '../../api/documents/relations';
import type { FOLLOW_Data } from '../../api/generated/relations';
import type { UserDetails } from '../../api/generated/userFragments';
import { rootStore } from '../../core/rootStore';
import { followingRequest } from '../posts/feedRequests';
import { answerOf } from '../posts/postActions';

export type Followable = Pick<UserDetails, 'id' | 'meFollowingUser'>;

/** In the answer, `follower` is the user who is followed, and `me` the one who follows him. */
function cacheFollow(cache: ApolloCache, { me, follower, following }: FOLLOW_Data['follow']): void {
  const moved = (count: number) => Math.max(0, count + (following ? 1 : -1));
  updateCachedFields<UserDetails>(cache, follower, {
    meFollowingUser: () => following,
    followersCount: moved,
  });
  updateCachedFields<UserDetails>(cache, me, { followingCount: moved });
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
    refetchQueries: [followingRequest()],
    optimisticResponse: { follow },
    update(cache: ApolloCache, { data }: { data?: FOLLOW_Data | null }) {
      if (data) cacheFollow(cache, data.follow);
    },
  };
}

/** The users whose toggle is on its way. The second tap of a double tap would undo the first. */
const underWay = new Set<string>();

/** Follows a user, or ends following him. It shows at once wherever he is drawn, and is taken back on failure. */
export function useFollow(): (user: Followable) => Promise<void> {
  const client = useApolloClient();
  return useCallback(
    async (user) => {
      if (underWay.has(user.id)) return;
      underWay.add(user.id);
      await answerOf('Follow press', client.mutate({ mutation: FOLLOW, ...makeFollowMutationOptions(user) }));
      underWay.delete(user.id);
    },
    [client],
  );
}
