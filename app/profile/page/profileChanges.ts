import type { ApolloCache } from '@apollo/client';

import { ApiClient } from '../../api/ApiClient';
import { updateCachedFields } from '../../api/cacheUpdates';
import { CHANGE_CLUB, CHANGE_NATION } from '../../api/documents/users';
import type { UserDetails } from '../../api/generated/userFragments';
import type { CHANGE_CLUB_Data, CHANGE_NATION_Data } from '../../api/generated/users';
import { showOutcome } from '../../core/errors/showOutcome';
import { rootStore } from '../../core/rootStore';

const makeChangeNation = (nation: string) => ({
  mutation: CHANGE_NATION,
  variables: { nation },
  optimisticResponse: { changeNation: nation },
  update(cache: ApolloCache, { data }: { data?: CHANGE_NATION_Data | null }) {
    if (!data) return;
    updateCachedFields<UserDetails>(cache, rootStore.auth.safeUid, { nation: () => data.changeNation });
  },
});

/** The server returns only the club's id. Without `name`, the tile would have no text until a refetch. */
const makeChangeClub = (club: string, name: string) => ({
  mutation: CHANGE_CLUB,
  variables: { club },
  optimisticResponse: { changeClub: club },
  update(cache: ApolloCache, { data }: { data?: CHANGE_CLUB_Data | null }) {
    if (!data) return;
    updateCachedFields<UserDetails>(cache, rootStore.auth.safeUid, {
      club: () => data.changeClub,
      clubDetails: () => ({ __typename: 'Club', name }),
    });
  },
});

export const changeNation = ({ id }: { id: string }) =>
  showOutcome('Edit nation', ApiClient.getInstance().mutate(makeChangeNation(id)));

export const changeClub = ({ id, name }: { id: string; name: string }) =>
  showOutcome('Edit club', ApiClient.getInstance().mutate(makeChangeClub(id, name)));
