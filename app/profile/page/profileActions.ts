import { actionWithPermissionCheck } from '../../accounts/permissions';
import type { CurrentUserDetails, UserDetails } from '../../api/generated/userFragments';
import { showInfo } from '../../core/errors/flashMessages';
import { navigate, push } from '../../core/navigation/navigate';
import type { Focusable } from '../../core/navigation/openPicker';
import { pickFilter } from '../../core/navigation/pickFilter';
import { ChatNavigatorNodes, ProfileNavigatorNodes, RootNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { showRankInfo } from '../../social/people/StandingValue';
import { changeClub, changeNation } from './profileChanges';

/** Only the profile tab fetches the rewards. */
export type ProfileUser = UserDetails & Partial<Pick<CurrentUserDetails, 'rewards'>>;

export type ProfileActions = ReturnType<typeof profileActions>;

/** Returns the handlers for taps on the top of a profile. */
export function profileActions(navigation: Parameters<typeof push>[0] & Focusable, user: ProfileUser) {
  const { id, username } = user;
  const edit = (more?: { editAvatar: true }) =>
    actionWithPermissionCheck('profile', () =>
      push(navigation, ProfileNavigatorNodes.EditProfile, { profile: user, ...more }),
    );
  const pick = (type: 'club' | 'nation', change: typeof changeClub) => {
    if (navigation.isFocused()) pickFilter(navigation, type, (entry) => void change(entry));
  };

  return {
    onEditProfilePress: () => edit(),
    editAvatar: () => edit({ editAvatar: true }),
    onMessagePress: () =>
      actionWithPermissionCheck('message', () =>
        push(navigation, ChatNavigatorNodes.Messages, { contact: user }),
      ),
    onFollowersPress: () => push(navigation, ProfileNavigatorNodes.FollowersList, { id }),
    onFollowingPress: () => push(navigation, ProfileNavigatorNodes.FollowingList, { id }),
    onRecordPress: () => navigate(navigation, RootNavigatorNodes.Domain, { screen: 'squadDomain' }),
    selectClub: () => pick('club', changeClub),
    selectNation: () => pick('nation', changeNation),
    onReward() {
      const reward = user.rewards?.[0];
      if (reward) navigate(navigation, ProfileNavigatorNodes.UserReward, { reward });
    },
    onLikesPress() {
      const text = [
        username,
        tr('screens.profile.gotLikes1'),
        user.likesCount,
        tr('screens.profile.gotLikes2', { count: user.likesCount }),
      ];
      showInfo('Info', text.join(''));
    },
    onRankPress: () => showRankInfo(user, 5000),
  };
}
