import { StyleSheet } from 'react-native';

import { tr } from '../i18n/tr';
import { NotificationBar } from '../ui';

interface BannerProps {
  onPress: () => void;
}

const rewards = () => ({ iconName: 'gift-outline', title: tr('fantasySquad.rewardsWaiting') }) as const;

/** Lies over a squad's pitch. */
export function UnassignedPlayersNotification({ count, onPress }: BannerProps & { count: number }) {
  const title = tr('fantasySquad.unassignedPlayers', { count });
  return (
    <NotificationBar
      iconName="people-outline"
      title={title}
      onPress={onPress}
      containerStyle={styles.overPitch}
    />
  );
}

/** Lies over a squad's pitch. */
export function RewardNotification({ onPress }: BannerProps) {
  return <NotificationBar {...rewards()} onPress={onPress} containerStyle={styles.overPitch} />;
}

/** Stands in the flow of the user's own profile. */
export function UserRewardNotification({ onPress }: BannerProps) {
  return <NotificationBar {...rewards()} onPress={onPress} />;
}

const styles = StyleSheet.create({
  overPitch: { position: 'absolute', top: 45, left: 0, right: 0, zIndex: 10 },
});
