/*
 * Shows paged lists of squads, one row per squad. `UserSquadsList` queries the squads of one user,
 * chooses the text for an empty list by whose list it is, and hands the result to `SquadsList`,
 * which renders any such paged result and gives each row the tap handlers in `links`.
 */
import { useCallback } from 'react';

import { USER_SQUADS_QUERY } from '../../api/documents/squads';
import type { SquadList } from '../../api/generated/squadFragments';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { type EmptyStateParams, idOf, type PagedQuery, PagingListComponent, usePagedQuery } from '../../ui';
import { fetchSquadsVariables } from '../model/cachedSquadLists';
import type { SquadLinks } from './squadLinks';
import { SquadListItem } from './SquadListItem';

export function SquadsList({
  links,
  ...list
}: PagedQuery<SquadList> & { links: SquadLinks; empty: EmptyStateParams }) {
  // The renderer changes only when `links` does, so a caller that builds a new `links` object on
  // each render defeats the memo.
  const renderItem = useCallback((item: SquadList) => <SquadListItem item={item} links={links} />, [links]);
  return <PagingListComponent {...list} keyExtractor={idOf} renderItem={renderItem} />;
}

interface Props {
  userId: string;
  links: SquadLinks;
  onCreateSquad?(): void;
}

export function UserSquadsList({ userId, links, onCreateSquad }: Props) {
  const variables = fetchSquadsVariables(userId);
  const list = usePagedQuery(USER_SQUADS_QUERY, { variables, path: 'squads', pageSize: 30, skip: !userId });
  // Without the first check, two empty ids would match and pass for the user's own list.
  const isMine = !!userId && userId === rootStore.auth.safeUid;
  const empty = isMine
    ? {
        title: tr('screens.squads.emptyMe.title'),
        subtitle: tr('screens.squads.emptyMe.subtitle'),
        buttonTitle: tr('screens.squads.emptyMe.button'),
        onPress: onCreateSquad,
      }
    : { title: tr('screens.squads.empty.title'), subtitle: tr('screens.squads.empty.subtitle') };
  return <SquadsList {...list} links={links} empty={{ ...empty, alignTop: true, icon: 'people-outline' }} />;
}
