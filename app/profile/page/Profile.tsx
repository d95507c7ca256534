import { useNavigation } from '@react-navigation/native';

import { UserRewardNotification } from '../../social/banners';
import { ActionRow } from './ActionRow';
import { HeaderAndTabs } from './HeaderAndTabs';
import { profileActions, type ProfileUser } from './profileActions';
import { ProfileInfo } from './ProfileInfo';

interface Props {
  profile: ProfileUser;
  /** The record may come from the cache, and the server's response is pending. */
  pending: boolean;
  onRefresh(): unknown;
}

export function Profile({ profile, pending, onRefresh }: Props) {
  const actions = profileActions(useNavigation(), profile);
  const me = profile.currentUser;
  return (
    <HeaderAndTabs userId={profile.id} me={me} onRefresh={onRefresh}>
      {me && !!profile.rewards?.length && <UserRewardNotification onPress={actions.onReward} />}
      <ProfileInfo user={profile} actions={actions} />
      <ActionRow user={profile} pending={pending} actions={actions} />
    </HeaderAndTabs>
  );
}
