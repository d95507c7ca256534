import { USER_ACHIEVEMENT_QUERY } from '../../api/documents/users';
import type { Achievement } from '../../api/generated/userFragments';
import { tr } from '../../i18n/tr';
import {
  type EmptyStateParams,
  idOf,
  makePagingVariables,
  PagingListComponent,
  usePagedQuery,
} from '../../ui';
import { AchievementListItem } from './AchievementListItem';

const empty: EmptyStateParams = {
  title: tr('screens.profile.achievements.empty.title'),
  subtitle: tr('screens.profile.achievements.empty.subtitle'),
  icon: 'award-outline',
};

const renderItem = (item: Achievement) => <AchievementListItem item={item} />;

/** A user's Hall of Fame. */
export function UserAchievementsList({ userId }: { userId: string }) {
  const list = usePagedQuery(USER_ACHIEVEMENT_QUERY, {
    variables: { id: userId, ...makePagingVariables() },
    path: 'achievements',
    pageSize: 10,
    skip: !userId,
  });
  return <PagingListComponent {...list} empty={empty} keyExtractor={idOf} renderItem={renderItem} />;
}
