import { ApiClient } from '../../api/ApiClient';
import { USER_PLAYERS } from '../../api/documents/players';
import { CURRENT_USER_PACKS_AND_REWARDS_QUERY, OPEN_USER_PACK } from '../../api/documents/users';
import type { OPEN_USER_PACK_Data } from '../../api/generated/users';
import { logCatch } from '../../core/errors/logError';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { badge } from '../../platform/notifications/badge';

/** The variables for the first page of a user's cards. A refetch updates the grid only with exactly these. */
export const userPlayersVariables = (id: string) => ({ id, first: 40, offset: 0 });

/** A pack stays in the grid until the refetch, and the server would refuse a second tap. */
const openedPacks = new Set<string>();

export async function openUserPack(
  userId: string,
  packId: string,
  reveal: (best: NonNullable<OPEN_USER_PACK_Data['player']>) => void,
): Promise<void> {
  if (openedPacks.has(packId)) return;
  openedPacks.add(packId);
  const request = ApiClient.getInstance().mutate({
    mutation: OPEN_USER_PACK,
    variables: { packId },
    refetchQueries: [
      { query: CURRENT_USER_PACKS_AND_REWARDS_QUERY },
      { query: USER_PLAYERS, variables: userPlayersVariables(userId) },
    ],
  });
  const response = await resultOrShowError('Open player pack error', request);
  if (!response?.data) return void openedPacks.delete(packId);
  if (response.data.player) reveal(response.data.player);
  await badge.decrement().catch(logCatch('Open player pack error'));
}
