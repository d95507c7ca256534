/*
 * Mock users and awards that the story pages share, with pictures from the local server. Dates are
 * worked out when a value is built, so the fixed records count theirs back from the moment the
 * module loads.
 */
import dayjs from 'dayjs';

import type { Achievement, UserDetails } from '../../app/api/generated/userFragments';
import { urls } from '../../app/platform/backend/urls';
import { profileBackground, userAvatar } from '../../server/pictures/pictureUrls';

/** The URL of one of the pictures drawn by the local server. */
export const served = (path: string) => urls.server + path;

export const minutesAgo = (minutes: number) =>
  ({ __typename: '_Neo4jDateTime', formatted: dayjs().subtract(minutes, 'minute').toISOString() }) as const;

/**
 * Fills in a complete achievement, with `more` spread last so that its fields win. The id repeats
 * the type, so two awards of one type get the same id unless `more` sets another.
 */
export const award = (type: string, more?: Partial<Achievement>): Achievement => ({
  __typename: 'Achievement',
  id: type,
  type,
  rank: null,
  description: '',
  division: null,
  image: '',
  created: minutesAgo(5000),
  ...more,
});

export const marta: UserDetails = {
  __typename: 'User',
  id: 'marta',
  username: 'marta',
  name: 'Marta Lind',
  avatarPath: served(userAvatar(4, { woman: true })),
  backgroundPath: served(profileBackground(2)),
  bio: 'Squads with @kofi, cards under #totw, the rest at https://kovira.example',
  psNickname: 'marta_lind',
  xboxNickname: 'marta_lind',
  pcNickname: 'lindy',
  platform: 'ps',
  followersCount: 4,
  followingCount: 4,
  likesCount: 13,
  meFollowingUser: true,
  userFollowingMe: true,
  currentUser: false,
  activeBadges: [],
  inAppRank: 7,
  dailyNodeRank: 12,
  weeklyNodeRank: 148,
  monthlyNodeRank: 530,
  summerNodeRank: 1204,
  quizBestScore: 860,
  nation: '46',
  club: null,
  clubDetails: null,
  created: minutesAgo(500_000),
};

/**
 * A shallow copy: whatever isn't replaced here, such as the counts and nicknames, stays as in
 * `marta`.
 */
export const kofi: UserDetails = {
  ...marta,
  id: 'kofi',
  username: 'kofi',
  name: 'Kofi Mensah',
  avatarPath: served(userAvatar(11)),
};
