/*
 * Sends a like or its removal to the server and shows it at once through an optimistic response.
 * The options are built from the card as it was when pressed, and the result is written to the
 * card's cache entry.
 */
import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';

import { playerNodeId } from '../api/cacheIds';
import { LIKE_PLAYER } from '../api/documents/players';
import type { PlayerList } from '../api/generated/playerFragments';
import { logCatch } from '../core/errors/logError';
import { cacheLike } from '../social/posts/likes';

type LikeablePlayer = Pick<PlayerList, 'id' | 'season' | 'meLikes' | 'likesCount'>;

function makePlayerLikeMutationOptions(player: LikeablePlayer) {
  const { id, season } = player;
  return {
    variables: { playerId: id, season, created: new Date().toISOString() },
    context: { intent: !player.meLikes },
    optimisticResponse: { likePlayer: !player.meLikes },
    // Apollo calls this for the optimistic response and again for the server's answer. Without
    // data nothing is written.
    update(cache: ApolloCache, { data }: { data?: { likePlayer: boolean } | null }) {
      if (data) cacheLike(cache, playerNodeId(id, season), player, data.likePlayer);
    },
  };
}

/** Likes or unlikes a card. Guests may do it too. */
export function usePlayerLike(): (player: LikeablePlayer) => void {
  // Not `useMutation`: its state would re-render a whole list twice for each like.
  const client = useApolloClient();
  // The function stays the same as long as the client does, so passing it down doesn't defeat
  // memoized list items.
  return useCallback(
    (player) => {
      // A failed request is logged, not thrown to the caller, and Apollo takes back the optimistic
      // result.
      client
        .mutate({ mutation: LIKE_PLAYER, ...makePlayerLikeMutationOptions(player) })
        .catch(logCatch('Press player like'));
    },
    [client],
  );
}
