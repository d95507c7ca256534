import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import type { FantasySquadList, SquadList } from '../../api/generated/squadFragments';
import { pushOnce } from '../../core/navigation/navigate';
import { makeProfileParams } from '../../core/navigation/profileParams';
import { useTextLinks } from '../../social/posts/useTextLinks';

/** Where the taps on a squad's row lead. Keep the object between drawings, or every row redraws. */
export interface SquadLinks {
  onSquadPress(squad: SquadList): void;
  onFantasySquadPress(squad: FantasySquadList): void;
  onProfilePress?(user: { id: string; username: string }): void;
  onUsernamePress?(name: string): void;
  onHashtagPress?(tag: string): void;
  onCommentPress?(squad: SquadList): void;
  onLikedListPress?(squad: SquadList): void;
}

/** The usual ends: each tap opens its screen. */
export function useSquadLinks(): SquadLinks {
  const navigation = useNavigation();
  const textLinks = useTextLinks();
  return useMemo<SquadLinks>(
    () => ({
      ...textLinks,
      onSquadPress: ({ id, mySquad }) => pushOnce(navigation, 'squad', { squad: { id, mySquad } }),
      onFantasySquadPress: ({ id, mySquad, platform }) =>
        pushOnce(navigation, 'fantasySquad', { id, mySquad, platform: platform ?? undefined }),
      onProfilePress: (user) => pushOnce(navigation, 'userByIdProfile', makeProfileParams(user)),
      onCommentPress: ({ id }) => pushOnce(navigation, 'squadComments', { squadId: id }),
      onLikedListPress: ({ id }) => pushOnce(navigation, 'squadLikedList', { id }),
    }),
    [navigation, textLinks],
  );
}
