import type { ScreensOf } from '../core/navigation/feature';
import { AchievementSelectorContainer } from './achievements/AchievementSelectorContainer';
import { FollowersListContainer } from './lists/FollowersListContainer';
import { FollowingListContainer } from './lists/FollowingListContainer';
import { LikedListContainer, PlayerLikedListContainer, SquadLikedListContainer } from './lists/likerLists';
import { CurrentUserProfile, UserByIdProfile, UserByNameProfile } from './page/ProfileContainer';
import type { profileRoutes } from './profileRoutes';
import { BlockedUsersContainer } from './settings/BlockedUsersContainer';
import { DarkModeContainer } from './settings/DarkModeContainer';
import { EditProfileContainer } from './settings/edit/EditProfileContainer';
import { PrivacyPolicyContainer, TermsContainer } from './settings/legalPages';
import { ReportContainer } from './settings/ReportContainer';

export const screens: ScreensOf<typeof profileRoutes> = {
  currentUserProfile: CurrentUserProfile,
  userByIdProfile: UserByIdProfile,
  userByNameProfile: UserByNameProfile,
  editProfile: EditProfileContainer,
  achievementSelector: AchievementSelectorContainer,
  followersList: FollowersListContainer,
  followingList: FollowingListContainer,
  likedList: LikedListContainer,
  playerLikedList: PlayerLikedListContainer,
  squadLikedList: SquadLikedListContainer,
  blockedUsers: BlockedUsersContainer,
  darkMode: DarkModeContainer,
  terms: TermsContainer,
  privacy: PrivacyPolicyContainer,
  report: ReportContainer,
};
