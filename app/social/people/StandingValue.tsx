import { StyleSheet } from 'react-native';

import type { UserList } from '../../api/generated/userFragments';
import { showInfo } from '../../core/errors/flashMessages';
import { TOUCH_TARGET } from '../../core/theme/metrics';
import { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { Text, Touchable } from '../../ui';
import { defaultRank, isRanked, rankTitle } from './ranks';
import { Wl } from './Wl';

/** A row of a user list. Only the standings of an event have `eventRank`. */
export type ListedUser = UserList & { eventRank?: number };

const periods = {
  [ProfilesViewMode.Daily]: {
    counter: 'dailyNodeRank',
    title: 'screens.search.rank.dailyRank',
    meaning: 'screens.search.likesDaily',
  },
  [ProfilesViewMode.Weekly]: {
    counter: 'weeklyNodeRank',
    title: 'screens.search.rank.weeklyRank',
    meaning: 'screens.search.likesWeekly',
  },
  [ProfilesViewMode.Monthly]: {
    counter: 'monthlyNodeRank',
    title: 'screens.search.rank.monthlyRank',
    meaning: 'screens.search.likesMonthly',
  },
  [ProfilesViewMode.Summer]: {
    counter: 'summerNodeRank',
    title: 'screens.search.rank.summerRank',
    meaning: 'screens.search.likesSummer',
  },
} as const;

/** The value that ranks a user: the badge of all time, or the likes in a period. A tap explains it. */
export function StandingValue({ user, mode }: { user: ListedUser; mode: ProfilesViewMode }) {
  if (user.eventRank !== undefined) return <Likes count={user.eventRank} />;
  if (mode !== ProfilesViewMode.AllTime && mode !== ProfilesViewMode.EventMode) {
    const { counter, title, meaning } = periods[mode];
    return <Likes count={user[counter]} onPress={() => showInfo(tr(title), tr(meaning))} />;
  }
  if (!isRanked(user.inAppRank)) return null;
  return (
    <Touchable onPress={() => showRankInfo(user)} style={styles.column}>
      <Wl rank={user.inAppRank} size={45} />
    </Touchable>
  );
}

export function showRankInfo(
  { username, inAppRank }: Pick<UserList, 'username' | 'inAppRank'>,
  readingMs?: number,
): void {
  const title = [
    `@${username}`,
    tr('screens.search.rankCalculationTitle1'),
    rankTitle(inAppRank ?? defaultRank),
    tr('screens.search.rankCalculationTitle2'),
  ];
  showInfo(title.join(' '), tr('screens.search.rankCalculation'), readingMs);
}

function Likes({ count, onPress }: { count: number | undefined; onPress?: () => void }) {
  const likes = Math.round(count ?? 0);
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.column}>
      <Text category="label" style={styles.count}>
        {likes}
      </Text>
      <Text category="c1" appearance="hint" style={styles.label}>
        {tr('common.likes', { count: likes })}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { minWidth: 55, minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  count: { fontSize: 13 },
  label: { fontSize: 11 },
});
