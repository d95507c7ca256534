import { useCallback } from 'react';

import { BLOCKED_USERS } from '../../api/documents/relations';
import type { UserList } from '../../api/generated/userFragments';
import { tr } from '../../i18n/tr';
import { PersonRow } from '../../social/people/ProfileRow';
import { RowButton } from '../../social/people/RowButton';
import { useOpenProfile } from '../../social/people/useOpenProfile';
import { unblockUser } from '../../social/posts/postMenu';
import { idOf, makePagingVariables, PagingListComponent, usePagedQuery } from '../../ui';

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

  return <PagingListComponent {...list} keyExtractor={idOf} renderItem={renderItem} />;
}

const doubleTapMs = 400;
let lastPress = -Infinity;

/** The next row slides under the finger at once, so the second tap of a double tap would unblock another user. */
function unblock(userId: string): void {
  if (performance.now() - lastPress < doubleTapMs) return;
  lastPress = performance.now();
  void unblockUser(userId);
}
