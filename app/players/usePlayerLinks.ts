import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { push } from '../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../core/navigation/profileParams';
import { rootStore } from '../core/rootStore';

interface CardId {
  id: string;
  season: string;
}

export function openPlayerDetails(
  navigation: Parameters<typeof push>[0],
  { id, season, fullname }: CardId & { fullname: string },
  options?: { forSearch: boolean },
) {
  const { platform } = rootStore.profile;
  push(navigation, 'playerDetails', { id, season, fullname, platform, ...options });
}

/** The links of a player's social bar. The functions are stable, so that rows don't re-render. */
export function usePlayerLinks() {
  const navigation = useNavigation();
  return useMemo(
    () => ({
      onComment: ({ id, season }: CardId) => push(navigation, 'playerComments', { player: { id, season } }),
      onLikedList: ({ id, season }: CardId) => push(navigation, 'playerLikedList', { id, season }),
      onPlayerPosts: ({ id, season }: CardId) => push(navigation, 'playerFeed', { playerId: id, season }),
      onUsernamePress: (name: string) =>
        push(navigation, 'userByNameProfile', makeProfileParamsFromUsername(name)),
    }),
    [navigation],
  );
}

export type PlayerLinks = ReturnType<typeof usePlayerLinks>;
