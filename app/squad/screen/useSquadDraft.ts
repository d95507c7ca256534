import { skipToken, useApolloClient, useQuery } from '@apollo/client/react';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';

import { fromGraphQLError, type KoviraError } from '../../core/errors/KoviraError';
import { logCatch } from '../../core/errors/logError';
import type { ScreenProps } from '../../core/navigation/feature';
import { appState } from '../../platform/device/appState';
import { catchUp, type SquadQuery } from './refetchSquad';
import { type Opening, type ShownSquad, SquadDraft } from './SquadDraft';
import { restoreUnsavedSquad, useStoredEdits } from './unsavedSquad';

export type SquadNavigation = ScreenProps<'squad' | 'fantasySquad'>['navigation'];

export interface SquadLoad {
  loading: boolean;
  /** The server knows no such squad. */
  missing: boolean;
  error: KoviraError | undefined;
  retry(): void;
}

/** A screen's draft, fed with each answer of its query. For observers: the query follows the draft's id. */
export function useSquadDraft<Squad extends ShownSquad>(
  query: SquadQuery<Squad>,
  opening: () => Opening<Squad>,
): [SquadDraft<Squad>, SquadLoad] {
  const [draft] = useState(() => {
    const opened = new SquadDraft(opening());
    restoreUnsavedSquad(opened);
    return opened;
  });
  const client = useApolloClient();
  const { id } = draft;
  const { data, loading, error, refetch } = useQuery(
    query,
    id === undefined ? skipToken : { variables: { id }, fetchPolicy: 'cache-and-network' },
  );
  const answer = data?.squad[0];
  useLayoutEffect(() => answer && draft.receive(answer), [draft, answer]);
  useStoredEdits(draft);
  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'active') catchUp(client, query, draft).catch(logCatch('Unable to load squad'));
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
