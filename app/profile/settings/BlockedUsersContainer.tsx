import { useCallback } from 'react';

import { BLOCKED_USERS } from '../../api/documents/relations';
import type { UserList } from '../../api/generated/userFragments';
import { tr } from '../../i18n/tr';
import { noUsers } from '../../social/people/ProfileList';
import { PersonRow } from '../../social/people/ProfileRow';
import { RowButton } from '../../social/people/RowButton';
import { useOpenProfile } from '../../social/people/useOpenProfile';
import { dropSecondTap } from '../../platform/taps/taps';
import { unblockUser } from '../../social/posts/postMenu';
import { idOf, makePagingVariables, PagingListComponent, usePagedQuery } from '../../ui';

function unblock(userId: string) {
  // The row disappears, and the next one moves under the finger.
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

  return <PagingListComponent {...list} empty={noUsers} keyExtractor={idOf} renderItem={renderItem} />;
}
