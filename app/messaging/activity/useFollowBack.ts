import { useApolloClient } from '@apollo/client/react';
import { useCallback, useState } from 'react';

import { USER_DETAILS_BY_ID_QUERY } from '../../api/documents/users';
import { markActivityFollowed, useFollow } from '../../social/people/follow';
import { answerOf } from '../../social/posts/postActions';

/** Follows the user of an entry. `requests` holds those asked for on this screen, by user id. */
export function useFollowBack() {
  const client = useApolloClient();
  const follow = useFollow();
  const [requests, setRequests] = useState<Partial<Record<string, 'underWay' | 'ended'>>>({});

  const followBack = useCallback(
    async (id: string) => {
      setRequests((others) => ({ ...others, [id]: 'underWay' }));
      // `FOLLOW` toggles, and the entry may be older than a follow made on another device.
      const answer = await answerOf(
        'Follow',
        client.query({ query: USER_DETAILS_BY_ID_QUERY, variables: { id }, fetchPolicy: 'network-only' }),
      );
      if (answer?.data?.user?.meFollowingUser) markActivityFollowed(client.cache, id, true);
      else if (answer) await follow({ id, meFollowingUser: false });
      setRequests((others) => ({ ...others, [id]: 'ended' }));
    },
    [client, follow],
  );

  return { followBack, requests };
}
