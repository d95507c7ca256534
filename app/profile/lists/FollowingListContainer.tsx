import { FOLLOWING_QUERY } from '../../api/documents/relations';
import type { ScreenProps } from '../../core/navigation/feature';
import { findPeople } from '../../core/navigation/findPeople';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { ProfileList } from '../../social/people/ProfileList';
import { makePagingVariables, usePagedQuery } from '../../ui';

/** The users that a user follows. */
export function FollowingListContainer({ route, navigation }: ScreenProps<'followingList'>) {
  const { id } = route.params;
  const list = usePagedQuery(FOLLOWING_QUERY, {
    variables: { id, ...makePagingVariables(25) },
    path: 'user.following',
    pageSize: 15,
  });
  const isOwn = id === rootStore.auth.uid;
  const texts = isOwn ? 'followingEmptyMe' : 'followingEmpty';

  function findUsers() {
    navigation.goBack();
    findPeople(navigation);
  }

  return (
    <ProfileList
      {...list}
      empty={{
        icon: 'people-outline',
        title: tr(`screens.profile.${texts}.title`),
        subtitle: tr(`screens.profile.${texts}.subtitle`),
        ...(isOwn && { buttonTitle: tr('screens.profile.followingEmptyMe.button'), onPress: findUsers }),
      }}
    />
  );
}
