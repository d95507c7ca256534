import { useApolloClient } from '@apollo/client/react';
import { useCallback, useState } from 'react';

import { USER_DETAILS_BY_ID_QUERY } from '../../api/documents/users';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { markActivityFollowed, useFollow } from '../../social/people/follow';

/** Returns a function that follows an entry's user, and this screen's requests by user id. */
export function useFollowBack() {
  const client = useApolloClient();
  const follow = useFollow();
  const [requests, setRequests] = useState<Partial<Record<string, 'pending' | 'ended'>>>({});

  const followBack = useCallback(
    async (id: string) => {
      setRequests((others) => ({ ...others, [id]: 'pending' }));
      // Refetches the user first: `FOLLOW` toggles, and the user may have been followed on another device.
      const response = await resultOrShowError(
        'Follow',
        client.query({ query: USER_DETAILS_BY_ID_QUERY, variables: { id }, fetchPolicy: 'network-only' }),
      );
      if (response?.data?.user?.meFollowingUser) markActivityFollowed(client.cache, id, true);
      else if (response) await follow({ id, meFollowingUser: false });
      setRequests((others) => ({ ...others, [id]: 'ended' }));
    },
    [client, follow],
  );

  return { followBack, requests };
}
