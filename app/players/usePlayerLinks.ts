import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { pushOnce } from '../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../core/navigation/profileParams';
import { FeedNavigatorNodes, ProfileNavigatorNodes, SquadNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';

interface CardId {
  id: string;
  season: string;
}

export function openPlayerDetails(
  navigation: Parameters<typeof pushOnce>[0],
  { id, season, fullname }: CardId & { fullname: string },
  options?: { forSearch: boolean },
) {
  const { platform } = rootStore.profile;
  pushOnce(navigation, SquadNavigatorNodes.PlayerDetails, { id, season, fullname, platform, ...options });
}

/** Where the social bar under a player leads. The functions stay the same, so rows needn't redraw. */
export function usePlayerLinks() {
  const navigation = useNavigation();
  return useMemo(
    () => ({
      onComment: ({ id, season }: CardId) =>
        pushOnce(navigation, FeedNavigatorNodes.PlayerComments, { player: { id, season } }),
      onLikedList: ({ id, season }: CardId) =>
        pushOnce(navigation, ProfileNavigatorNodes.PlayerLikedList, { id, season }),
      onPlayerPosts: ({ id, season }: CardId) =>
        pushOnce(navigation, SquadNavigatorNodes.PlayerFeed, { playerId: id, season }),
      onUsernamePress: (name: string) =>
        pushOnce(navigation, ProfileNavigatorNodes.UserByNameProfile, makeProfileParamsFromUsername(name)),
    }),
    [navigation],
  );
}

export type PlayerLinks = ReturnType<typeof usePlayerLinks>;
