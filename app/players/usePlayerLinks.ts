/*
 * Opens the screens that belong to a player's card: details, comments, likes, posts and the
 * profile behind a username. Each link takes the id and season from the card it is called with, so
 * one set of functions serves a whole list.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { push } from '../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../core/navigation/profileParams';
import { FeedNavigatorNodes, ProfileNavigatorNodes, SquadNavigatorNodes } from '../core/navigation/routes';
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
  // Read at the moment of the call, so the details open for the platform that the profile has
  // then.
  const { platform } = rootStore.profile;
  push(navigation, SquadNavigatorNodes.PlayerDetails, { id, season, fullname, platform, ...options });
}

/** The links of a player's social bar. The functions are stable, so that rows don't re-render. */
export function usePlayerLinks() {
  const navigation = useNavigation();
  // The parameter names differ by screen: comments take a nested `player`, and the feed calls the
  // id `playerId`.
  return useMemo(
    () => ({
      onComment: ({ id, season }: CardId) =>
        push(navigation, FeedNavigatorNodes.PlayerComments, { player: { id, season } }),
      onLikedList: ({ id, season }: CardId) =>
        push(navigation, ProfileNavigatorNodes.PlayerLikedList, { id, season }),
      onPlayerPosts: ({ id, season }: CardId) =>
        push(navigation, SquadNavigatorNodes.PlayerFeed, { playerId: id, season }),
      onUsernamePress: (name: string) =>
        push(navigation, ProfileNavigatorNodes.UserByNameProfile, makeProfileParamsFromUsername(name)),
    }),
    [navigation],
  );
}

export type PlayerLinks = ReturnType<typeof usePlayerLinks>;
