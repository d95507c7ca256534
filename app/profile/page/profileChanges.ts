import type { ApolloCache } from '@apollo/client';

import { ApiClient } from '../../api/ApiClient';
import { updateCachedFields } from '../../api/cacheUpdates';
import { USER_PLAYERS } from '../../api/documents/players';
import {
  CHANGE_CLUB,
  CHANGE_NATION,
  CURRENT_USER_PACKS_AND_REWARDS_QUERY,
  OPEN_USER_PACK,
} from '../../api/documents/users';
import type { UserDetails } from '../../api/generated/userFragments';
import type { CHANGE_CLUB_Data, CHANGE_NATION_Data, OPEN_USER_PACK_Data } from '../../api/generated/users';
import { logCatch } from '../../core/errors/logError';
import { rootStore } from '../../core/rootStore';
import { badge } from '../../platform/notifications/badge';
import { userPlayersVariables } from '../../players/list/userPlayers';
import { answerOf, completed } from '../../social/posts/postActions';

const makeChangeNation = (nation: string) => ({
  mutation: CHANGE_NATION,
  variables: { nation },
  optimisticResponse: { changeNation: nation },
  update(cache: ApolloCache, { data }: { data?: CHANGE_NATION_Data | null }) {
    if (!data) return;
    updateCachedFields<UserDetails>(cache, rootStore.auth.safeUid, { nation: () => data.changeNation });
  },
});

/** The server answers only the id, so the name travels along, or the tile would have none until a refetch. */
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
  completed('Edit nation', ApiClient.getInstance().mutate(makeChangeNation(id)));

export const changeClub = ({ id, name }: { id: string; name: string }) =>
  completed('Edit club', ApiClient.getInstance().mutate(makeChangeClub(id, name)));

/** A pack stays in the grid until the refetch, and the second tap of a double tap would be refused. */
const touchedPacks = new Set<string>();

export async function openUserPack(
  userId: string,
  packId: string,
  reveal: (best: NonNullable<OPEN_USER_PACK_Data['player']>) => void,
): Promise<void> {
  if (touchedPacks.has(packId)) return;
  touchedPacks.add(packId);
  const request = ApiClient.getInstance().mutate({
    mutation: OPEN_USER_PACK,
    variables: { packId },
    refetchQueries: [
      { query: CURRENT_USER_PACKS_AND_REWARDS_QUERY },
      { query: USER_PLAYERS, variables: userPlayersVariables(userId) },
    ],
  });
  const answer = await answerOf('Open player pack error', request);
  if (!answer?.data) return void touchedPacks.delete(packId);
  if (answer.data.player) reveal(answer.data.player);
  await badge.decrement().catch(logCatch('Open player pack error'));
}
