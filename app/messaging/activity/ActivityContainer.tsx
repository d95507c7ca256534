import { useCallback, useEffect } from 'react';

import { USER_ACTIVITY_QUERY } from '../../api/documents/activity';
import type { ActivityList } from '../../api/generated/activity';
import type { ScreenProps } from '../../core/navigation/feature';
import { pushAll } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { smoothTimer } from '../../core/timers';
import { tr } from '../../i18n/tr';
import { useTextLinks } from '../../social/posts/useTextLinks';
import { idOf, makePagingVariables, PagingListComponent, usePagedQuery } from '../../ui';
import { ActivityRow } from './ActivityRow';
import { entryScreens } from './entries';
import { useFollowBack } from './useFollowBack';

const farFarAgo = '2019-01-01T00:00:00.000Z';

/** Lists what other users did that concerns the user, such as likes, comments and follows. */
export function ActivityContainer({ navigation }: ScreenProps<'activity'>) {
  const list = usePagedQuery(USER_ACTIVITY_QUERY, {
    variables: { ...makePagingVariables(), created: farFarAgo },
    path: 'activity',
    pageSize: 10,
  });
  const links = useTextLinks();
  const { followBack, requests } = useFollowBack();

  // Entries that haven't loaded don't count as read.
  const shown = !list.error && (!list.pending || list.fetchingMore);
  useEffect(() => {
    // The timer isn't cancelled, because a short look counts as reading too.
    if (shown) smoothTimer(() => rootStore.activity.setAsRead(), 2000);
  }, [shown]);

  const open = useCallback((entry: ActivityList) => pushAll(navigation, entryScreens(entry)), [navigation]);

  const renderItem = useCallback(
    (entry: ActivityList) => {
      const request = entry.meFollowingUser === null ? undefined : requests[entry.userId];
      const canFollow = entry.meFollowingUser === false && request !== 'pending';
      return (
        <ActivityRow
          entry={entry}
          links={links}
          onPress={open}
          onFollowBack={canFollow ? followBack : undefined}
          hadButton={request !== undefined}
        />
      );
    },
    [links, open, followBack, requests],
  );

  return (
    <PagingListComponent
      {...list}
      keyExtractor={idOf}
      renderItem={renderItem}
      empty={{
        icon: 'bell-outline',
        title: tr('screens.activity.empty.title'),
        subtitle: tr('screens.activity.empty.subtitle'),
      }}
    />
  );
}
