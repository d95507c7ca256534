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
  /** In place of opening the user's profile. */
  onPress?: (user: ListedUser) => void;
  empty?: EmptyStateParams;
  loaderText?: string;
  /** Makes the list standings: rows show what they are ranked by. */
  mode?: ProfilesViewMode;
  /** A row's place in narrowed standings earns nothing, and is not marked. */
  filtered?: boolean;
  /** For choosing a user: rows without a standing and a follow button. */
  contactsMode?: boolean;
}

const firstAvatarStep = SearchUsersCopilotScreen.getInstance().getContext('AvatarRankBadge');

export const noUsers: EmptyStateParams = {
  title: tr('screens.profile.followersEmpty.title'),
  subtitle: '',
  sign: 'people-outline',
};

/** The app's one list of users. */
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
