import { skipToken, useApolloClient, useQuery } from '@apollo/client/react';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';

import { fromGraphQLError, type KoviraError } from '../../core/errors/KoviraError';
import { logCatch } from '../../core/errors/logError';
import type { ScreenProps } from '../../core/navigation/feature';
import { appState } from '../../platform/device/appState';
import { refetchSquad, type SquadQuery } from './refetchSquad';
import type { Opening, ShownSquad, SquadDraft } from './SquadDraft';
import { openDraft, useStoredEdits } from './unsavedSquad';

export type SquadNavigation = ScreenProps<'squad' | 'fantasySquad'>['navigation'];

export interface SquadLoad {
  loading: boolean;
  /** The server has no such squad. */
  missing: boolean;
  error: KoviraError | undefined;
  retry(): void;
}

/**
 * Returns a screen's draft and updates it with each response to its query. Only for observer components: the
 * query depends on the draft's id.
 */
export function useSquadDraft<Squad extends ShownSquad>(
  query: SquadQuery<Squad>,
  opening: () => Opening<Squad>,
): [SquadDraft<Squad>, SquadLoad] {
  const [draft] = useState(() => openDraft(opening()));
  const client = useApolloClient();
  const { id } = draft;
  const { data, loading, error, refetch } = useQuery(
    query,
    id === undefined ? skipToken : { variables: { id }, fetchPolicy: 'cache-and-network' },
  );
  const response = data?.squad[0];
  useLayoutEffect(() => response && draft.receive(response), [draft, response]);
  useStoredEdits(draft);
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'active') refetchSquad(client, query, draft).catch(logCatch('Unable to load squad'));
      }),
    [client, query, draft],
  );

  return [
    draft,
    {
      loading,
      missing: data?.squad.length === 0,
      error: useMemo(() => fromGraphQLError(error), [error]),
      retry: () => void refetch().catch(logCatch('Unable to load squad')),
    },
  ];
}
