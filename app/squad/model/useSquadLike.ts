/*
 * Toggles the account's like on a squad, behind a permission check. The optimistic result updates
 * the cache before the server answers. If the request fails, Apollo rolls that update back and the
 * error is only logged.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { LIKE_SQUAD } from '../../api/documents/squads';
import type { SquadList } from '../../api/generated/squadFragments';
import { logCatch } from '../../core/errors/logError';
import { cacheLike } from '../../social/posts/likes';

type LikeableSquad = Pick<SquadList, 'id' | 'meLikes' | 'likesCount'> & {
  author?: { username: string } | null;
};

/** Returns a function that likes or unlikes a squad, if the account has permission. */
export function useSquadLike(): (squad: LikeableSquad) => void {
  const client = useApolloClient();
  return useCallback(
    (squad) => {
      const like = () =>
        client
          .mutate({
            mutation: LIKE_SQUAD,
            variables: { squadId: squad.id },
            context: { intent: !squad.meLikes },
            optimisticResponse: { like: !squad.meLikes },
            // Runs once with the optimistic result and again with the server's. Both runs get the
            // `squad` captured at the tap, and an answer without a value counts as not liked.
            update: (cache, { data }) => cacheLike(cache, squad.id, squad, data?.like ?? false),
          })
          .catch(logCatch('Unable to like squad'));
      actionWithPermissionCheck('likeSquad', like, { username: squad.author?.username ?? 'the user' });
    },
    [client],
  );
}
