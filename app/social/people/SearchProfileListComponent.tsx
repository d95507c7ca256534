import type { TypedDocumentNode } from '@apollo/client';
import { useMemo } from 'react';

import { makeUserSearchVariables } from '../../api/searchVariables';
import type { ProfilesViewMode } from '../../game/enums';
import { emptySearchParams, makeSearchLabel, usePagedQuery } from '../../ui';
import { ProfileList } from './ProfileList';
import { usersDocument } from './standings';
import type { ListedUser } from './StandingValue';

interface Props {
  text: string;
  mode?: ProfilesViewMode;
  eventId?: string;
  nation?: string;
  club?: string;
  contactsMode?: boolean;
  /** The id of a user to leave out. */
  except?: string;
  /** By default, a tap opens the user's profile. */
  onAccountSelected?: (user: ListedUser) => void;
}

/** Users found by a text, or ranked by a period or an event. */
export function SearchProfileListComponent({
  eventId,
  contactsMode,
  except,
  onAccountSelected,
  ...search
}: Props) {
  // Each document uses only the variables that it declares.
  const variables = { ...makeUserSearchVariables(search), eventId };
  const query = usersDocument(eventId, search.text) as TypedDocumentNode<{ users: ListedUser[] }>;
  const list = usePagedQuery(query, { variables, path: 'users', pageSize: 10 });
  const items = useMemo(() => list.items.filter(({ id }) => id !== except), [list.items, except]);

  return (
    <ProfileList
      // A new search starts at the top of the list, even if its result is cached.
      key={JSON.stringify(variables)}
      {...list}
      items={items}
      onPress={onAccountSelected}
      mode={search.mode}
      filtered={Boolean(variables.text || search.nation || search.club)}
      contactsMode={contactsMode}
      loaderText={makeSearchLabel(variables.text)}
      empty={emptySearchParams}
    />
  );
}
