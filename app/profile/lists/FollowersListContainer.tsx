import { FOLLOWERS_QUERY } from '../../api/documents/relations';
import type { ScreenProps } from '../../core/navigation/feature';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { ProfileList } from '../../social/people/ProfileList';
import { makePagingVariables, usePagedQuery } from '../../ui';

/** The users who follow a user. */
export function FollowersListContainer({ route }: ScreenProps<'followersList'>) {
  const { id } = route.params;
  const list = usePagedQuery(FOLLOWERS_QUERY, {
    variables: { id, ...makePagingVariables(25) },
    path: 'user.followers',
  });
  const texts = id === rootStore.auth.uid ? 'followersEmptyMe' : 'followersEmpty';

  return (
    <ProfileList
      {...list}
      empty={{
        icon: 'people-outline',
        title: tr(`screens.profile.${texts}.title`),
        subtitle: tr(`screens.profile.${texts}.subtitle`),
      }}
    />
  );
}
