import type { UserDetails } from '../api/generated/userFragments';
import { route } from '../core/navigation/feature';
import type { ProfileParams } from '../core/navigation/profileParams';
import type { AchievementRecord } from './achievements/achievementRows';

export const profileRoutes = {
  currentUserProfile: route(),
  userByIdProfile: route<ProfileParams>(),
  userByNameProfile: route<ProfileParams>(),
  editProfile: route<{ profile: UserDetails; editAvatar?: boolean }>(),
  achievementSelector: route<{
    type: 'wl' | 'sb' | 'rivals';
    onSelected?(choice: AchievementRecord): void;
  }>(),
  followersList: route<{ id: string }>(),
  followingList: route<{ id: string }>(),
  likedList: route<{ id: string }>(),
  playerLikedList: route<{ id: string; season: string }>(),
  squadLikedList: route<{ id: string }>(),
  blockedUsers: route(),
  darkMode: route(),
  terms: route(),
  privacy: route(),
  /** `about` is the key of the text's draft, which is restored if sending fails. */
  report: route<{ about: string; onRecord: (text: string) => void } | undefined>(),
};
