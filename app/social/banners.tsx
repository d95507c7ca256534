import { tr } from '../i18n/tr';
import { NotificationBar } from '../ui';

interface BannerProps {
  onPress: () => void;
}

export function UnassignedPlayersNotification({ count, onPress }: BannerProps & { count: number }) {
  const title = tr('fantasySquad.unassignedPlayers', { count });
  return <NotificationBar iconName="people-outline" title={title} onPress={onPress} />;
}

export function RewardNotification({ onPress }: BannerProps) {
  const title = tr('fantasySquad.rewardsWaiting');
  return <NotificationBar iconName="gift-outline" title={title} onPress={onPress} />;
}

/** The same bar, on the user's own profile. */
export const UserRewardNotification = RewardNotification;
