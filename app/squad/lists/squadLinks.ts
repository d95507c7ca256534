/*
 * Defines what a tap on a squad's row does and builds the default handlers, which push a screen
 * with the few fields that its route needs. The handlers are memoized on the navigation object and
 * the text links, so rows get the same object until one of these changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import type { FantasySquadList, SquadList } from '../../api/generated/squadFragments';
import { push } from '../../core/navigation/navigate';
import { makeProfileParams } from '../../core/navigation/profileParams';
import { FeedNavigatorNodes, ProfileNavigatorNodes, SquadNavigatorNodes } from '../../core/navigation/routes';
import { useTextLinks } from '../../social/posts/useTextLinks';

/** Handlers for taps on a squad's row. Keep the object stable between renders, or every row re-renders. */
export interface SquadLinks {
  onSquadPress(squad: SquadList): void;
  onFantasySquadPress(squad: FantasySquadList): void;
  /**
   * The handlers from here on are optional; an object with just the two above satisfies the type.
   */
  onProfilePress?(user: { id: string; username: string }): void;
  onUsernamePress?(name: string): void;
  onHashtagPress?(tag: string): void;
  onCommentPress?(squad: SquadList): void;
  onLikedListPress?(squad: SquadList): void;
}

/** Returns the default handlers: each tap opens its screen. */
export function useSquadLinks(): SquadLinks {
  const navigation = useNavigation();
  const textLinks = useTextLinks();
  return useMemo<SquadLinks>(
    () => ({
      ...textLinks,
      // Only these two fields travel in the route's parameters, not the whole squad.
      onSquadPress: ({ id, mySquad }) =>
        push(navigation, SquadNavigatorNodes.Squad, { squad: { id, mySquad } }),
      // A squad's `platform` may be null, which is passed on as undefined.
      onFantasySquadPress: ({ id, mySquad, platform }) =>
        push(navigation, SquadNavigatorNodes.FantasySquad, { id, mySquad, platform: platform ?? undefined }),
      onProfilePress: (user) =>
        push(navigation, ProfileNavigatorNodes.UserByIdProfile, makeProfileParams(user)),
      onCommentPress: ({ id }) => push(navigation, FeedNavigatorNodes.SquadComments, { squadId: id }),
      onLikedListPress: ({ id }) => push(navigation, ProfileNavigatorNodes.SquadLikedList, { id }),
    }),
    [navigation, textLinks],
  );
}
