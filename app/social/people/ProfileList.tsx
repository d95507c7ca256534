import { useCallback } from 'react';

import { rootStore } from '../../core/rootStore';
import { useOnIncrement } from '../../core/stores/useOnIncrement';
import type { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { SearchUsersCopilotScreen } from '../../tours/tours';
import { type EmptyStateParams, idOf, type PagedQuery, PagingListComponent } from '../../ui';
import { useFollow } from './follow';
import { ProfileRow } from './ProfileRow';
import { placeColor } from './standings';
import type { ListedUser } from './StandingValue';
import { useOpenProfile } from './useOpenProfile';

interface Props extends PagedQuery<ListedUser> {
  /** By default, a tap opens the user's profile. */
  onPress?: (user: ListedUser) => void;
  empty?: EmptyStateParams;
  loaderText?: string;
  /** Shows the list as standings: each row has the value by which it is ranked. */
  mode?: ProfilesViewMode;
  /** The standings are filtered. A place in them earns no award, so it isn't marked. */
  filtered?: boolean;
  /** For picking a user: the rows have no standing and no follow button. */
  contactsMode?: boolean;
}

const firstAvatarStep = SearchUsersCopilotScreen.getInstance().getContext('AvatarRankBadge');

export const noUsers: EmptyStateParams = {
  title: tr('screens.profile.followersEmpty.title'),
  subtitle: '',
  icon: 'people-outline',
};

/** The list of users that all screens share. */
export function ProfileList({ onPress, mode, filtered, contactsMode, empty = noUsers, ...list }: Props) {
  const follow = useFollow();
  const openProfile = useOpenProfile();
  useOnIncrement(() => rootStore.cache.profiles, list.onReload);

  const renderItem = useCallback(
    (user: ListedUser, index: number) => (
      <ProfileRow
        user={user}
        onPress={onPress ?? openProfile}
        onFollow={contactsMode ? undefined : follow}
        mode={mode}
        placeColor={placeColor(index, mode, filtered)}
        avatarStep={index === 0 && mode !== undefined ? firstAvatarStep : undefined}
      />
    ),
    [onPress, openProfile, follow, mode, filtered, contactsMode],
  );

  return <PagingListComponent {...list} empty={empty} keyExtractor={idOf} renderItem={renderItem} />;
}
