import {
  LIKED_LIST_QUERY,
  PLAYER_LIKED_LIST_QUERY,
  SQUAD_LIKED_LIST_QUERY,
} from '../../api/documents/relations';
import type { ScreenProps } from '../../core/navigation/feature';
import { ProfileList } from '../../social/people/ProfileList';
import { makePagingVariables, usePagedQuery } from '../../ui';

export function LikedListContainer({ route }: ScreenProps<'likedList'>) {
  const list = usePagedQuery(LIKED_LIST_QUERY, {
    variables: { id: route.params.id, ...makePagingVariables(30) },
    path: 'post.0.topUserLikes',
  });
  return <ProfileList {...list} />;
}

export function PlayerLikedListContainer({ route }: ScreenProps<'playerLikedList'>) {
  const { id, season } = route.params;
  const list = usePagedQuery(PLAYER_LIKED_LIST_QUERY, {
    variables: { id, season, ...makePagingVariables(15) },
    path: 'player.0.topUserLikes',
  });
  return <ProfileList {...list} />;
}

export function SquadLikedListContainer({ route }: ScreenProps<'squadLikedList'>) {
  const list = usePagedQuery(SQUAD_LIKED_LIST_QUERY, {
    variables: { id: route.params.id, ...makePagingVariables(15) },
    path: 'squad.0.topUserLikes',
  });
  return <ProfileList {...list} />;
}
