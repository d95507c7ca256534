import { useQuery } from '@apollo/client/react';

import { GET_ASSET_STARTERS } from '../../api/documents/library';
import type { GET_ASSET_STARTERS_Data } from '../../api/generated/library';
import { logCatch } from '../../core/errors/logError';

export type Starter = GET_ASSET_STARTERS_Data['assetStarters'][number];

/** The backgrounds and templates from the server that a post can start from. */
export function useStarters() {
  const { data, error, loading, refetch } = useQuery(GET_ASSET_STARTERS, {
    fetchPolicy: 'cache-and-network',
  });
  const ofType = (type: string): Starter[] =>
    data?.assetStarters.filter((starter) => starter.type === type) ?? [];
  return {
    backgrounds: ofType('background'),
    communityBackgrounds: ofType('background_community'),
    templates: ofType('template'),
    myTemplates: ofType('private_template'),
    loading,
    error,
    retry: () => refetch().catch(logCatch('Unable to load starters')),
  };
}
