import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { UserRewardNotification } from '../../social/banners';
import { useAutoStartCopilotInScrollView } from '../../tours/useCopilot';
import { ActionRow } from './ActionRow';
import { HeaderAndTabs, type ProfileScrollView } from './HeaderAndTabs';
import { profileActions, type ProfileUser } from './profileActions';
import { ProfileInfo } from './ProfileInfo';
import { ProfileTabBar, ProfileTabBarHeight } from './ProfileTabBar';
import { profileTabs } from './profileTabs';
import { profileTour } from './profileTour';

interface Props {
  profile: ProfileUser;
  /** The record may be a cached one, and the server is being asked. */
  pending: boolean;
  onRefresh(): unknown;
}

export function Profile({ profile, pending, onRefresh }: Props) {
  const actions = profileActions(useNavigation(), profile);
  const me = profile.currentUser;
  const [scrollView, setScrollView] = useState<ProfileScrollView | null>(null);
  useAutoStartCopilotInScrollView(profileTour(me), scrollView);

  return (
    <HeaderAndTabs
      header={
        <>
          {me && !!profile.rewards?.length && <UserRewardNotification onPress={actions.onReward} />}
          <ProfileInfo user={profile} actions={actions} />
          <ActionRow user={profile} pending={pending} actions={actions} />
        </>
      }
      barHeight={ProfileTabBarHeight}
      renderBar={(index, select) => <ProfileTabBar index={index} onSelect={select} me={me} />}
      pages={profileTabs.map(({ key, Page }) => (
        <Page key={key} userId={profile.id} me={me} />
      ))}
      {...{ onRefresh, scrollView, setScrollView }}
    />
  );
}
