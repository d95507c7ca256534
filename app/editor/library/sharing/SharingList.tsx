/*
 * Lists users in pages, each with a button that shares an item with them or takes it back. The
 * mode in `type` drives everything: it chooses the query, the text of the button and the mutation
 * to call. Text from the header search goes into the query variables, and the loaded pages are
 * drawn by PagingListComponent. The kind of item stays unknown here, as all access to it goes
 * through the Shareable.
 */
import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useCallback } from 'react';

import { ALL_USERS_QUERY, ALL_USERS_SEARCH_QUERY } from '../../../api/documents/sharing';
import type { SharingUserList } from '../../../api/generated/sharing';
import { showOpUI } from '../../../core/errors/showOutcome';
import { rootStore } from '../../../core/rootStore';
import { capitalize } from '../../../core/text/format';
import { useLatest } from '../../../core/useLatest';
import { tr } from '../../../i18n/tr';
import { UnderSearchField } from '../../../platform/keyboard/aboveKeyboard';
import { dropSecondTap } from '../../../platform/taps/taps';
import { PersonRow } from '../../../social/people/ProfileRow';
import { RowButton, RowButtonSpace } from '../../../social/people/RowButton';
import {
  emptySearchParams,
  idOf,
  makePagingVariables,
  PagingListComponent,
  usePagedQuery,
} from '../../../ui';
import type { SharingMode } from '../../editorRoutes';
import { useHeaderSearch } from '../lists/InputBar';
import type { Shareable, UserSource } from './Shareable';

const buttonTexts: Record<SharingMode, string> = {
  share: tr('screens.contentCreator.sharing.share'),
  unshare: capitalize(tr('fantasySquad.titleRemove')),
};

/**
 * Without a search text a different query runs, one that takes no text variable.
 */
const everyone = (text: string): UserSource =>
  text ? { query: ALL_USERS_SEARCH_QUERY, variables: { text } } : { query: ALL_USERS_QUERY, variables: {} };

interface Props<Item> {
  shareable: Shareable<Item>;
  item: Item;
  type: SharingMode;
}

/** The users with whom an item can be shared, or those with whom it is shared. */
export function SharingList<Item>({ shareable, item, type }: Props<Item>) {
  const text = useHeaderSearch();
  // Both modes yield a query with its variables, so the paging below is the same for each.
  const { query, variables } = type === 'unshare' ? shareable.sharedUsers(item, text) : everyone(text);
  const list = usePagedQuery(query as TypedDocumentNode<{ users: SharingUserList[] }, OperationVariables>, {
    variables: { ...variables, ...makePagingVariables(21) },
    path: 'users',
  });

  const onSharePress = useLatest((user: SharingUserList) => {
    // The row disappears, and the next one moves under the finger.
    dropSecondTap();
    // The mode is also the name of the method: 'share' calls shareable.share and 'unshare' calls
    // shareable.unshare. A new SharingMode would need a method of that name.
    void showOpUI(shareable[type](item, user));
  });

  // The signed-in user's own row gets a spacer in place of the button, so nobody can share an item
  // with themselves from here.
  const renderItem = useCallback(
    (user: SharingUserList) => (
      <PersonRow user={user}>
        {user.id === rootStore.auth.uid ? (
          <RowButtonSpace />
        ) : (
          <RowButton onPress={() => onSharePress(user)}>{buttonTexts[type]}</RowButton>
        )}
      </PersonRow>
    ),
    [type, onSharePress],
  );

  return (
    <UnderSearchField>
      <PagingListComponent {...list} keyExtractor={idOf} renderItem={renderItem} empty={emptySearchParams} />
    </UnderSearchField>
  );
}
