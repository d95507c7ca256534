import { ApiClient } from '../../api/ApiClient';
import { USER_PLAYERS } from '../../api/documents/players';
import { CURRENT_USER_PACKS_AND_REWARDS_QUERY, OPEN_USER_PACK } from '../../api/documents/users';
import type { OPEN_USER_PACK_Data } from '../../api/generated/users';
import { logCatch } from '../../core/errors/logError';
import { badge } from '../../platform/notifications/badge';
import { answerOf } from '../../social/posts/postActions';

/** The first page of a user's cards. A refetch reaches the grid only with these very variables. */
export const userPlayersVariables = (id: string) => ({ id, first: 40, offset: 0 });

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
