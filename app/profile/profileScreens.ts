import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import { CurrentUserProfile } from './CurrentUserProfile';
import type { profileRoutes } from './profileRoutes';

export const screens: ScreensOf<typeof profileRoutes> = {
  currentUserProfile: CurrentUserProfile,
  userByIdProfile: Placeholder,
  userByNameProfile: Placeholder,
  editProfile: Placeholder,
  achievementSelector: Placeholder,
  followersList: Placeholder,
  followingList: Placeholder,
  likedList: Placeholder,
  playerLikedList: Placeholder,
  squadLikedList: Placeholder,
  blockedUsers: Placeholder,
  darkMode: Placeholder,
  terms: Placeholder,
  privacy: Placeholder,
  report: Placeholder,
};
