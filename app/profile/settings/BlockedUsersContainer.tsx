import { useCallback } from 'react';

import { BLOCKED_USERS } from '../../api/documents/relations';
import type { UserList } from '../../api/generated/userFragments';
import { tr } from '../../i18n/tr';
import { PersonRow } from '../../social/people/ProfileRow';
import { RowButton } from '../../social/people/RowButton';
import { useOpenProfile } from '../../social/people/useOpenProfile';
import { dropSecondTap } from '../../platform/taps/dropSecondTap';
import { unblockUser } from '../../social/posts/postMenu';
import {
  type EmptyStateParams,
  idOf,
  makePagingVariables,
  PagingListComponent,
  usePagedQuery,
} from '../../ui';

const empty: EmptyStateParams = {
  title: tr('screens.profile.followersEmpty.title'),
  subtitle: '',
  sign: 'people-outline',
};

function unblock(userId: string) {
  // The row goes, and the next one slides under the finger.
  dropSecondTap();
  void unblockUser(userId);
}

export function BlockedUsersContainer() {
  const list = usePagedQuery(BLOCKED_USERS, {
    variables: makePagingVariables(),
    path: 'user.blockedUsers',
    pageSize: 15,
  });
  const openProfile = useOpenProfile();

  const renderItem = useCallback(
    (user: UserList) => (
      <PersonRow user={user} onPress={() => openProfile(user)}>
        <RowButton status="danger" onPress={() => unblock(user.id)}>
          {tr('screens.profile.unblock')}
        </RowButton>
      </PersonRow>
    ),
    [openProfile],
  );

  return <PagingListComponent {...list} empty={empty} keyExtractor={idOf} renderItem={renderItem} />;
}
