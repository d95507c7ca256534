import { StyleSheet, View } from 'react-native';

import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { formatPrice } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { Step, Text, TouchableOpacityStep } from '../../ui';
import type { ProfileActions, ProfileUser } from './profileActions';
import { profileTour } from './profileTour';

/** Higher counts are shown in thousands, so the noun takes the plural form that follows a thousand. */
const THOUSAND = 1000;

export function ProfileSocials({ user, actions }: { user: ProfileUser; actions: ProfileActions }) {
  const likesStep = profileTour(user.currentUser).getContext('LikesCount');
  const counters = [
    { noun: 'common.likes', value: user.likesCount, onPress: actions.onLikesPress, step: likesStep },
    {
      noun: 'screens.profile.followers',
      value: user.followersCount,
      onPress: actions.onFollowersPress,
      step: undefined,
    },
    {
      noun: 'screens.profile.following',
      value: user.followingCount,
      onPress: actions.onFollowingPress,
      step: undefined,
    },
  ] as const;

  return (
    <View style={styles.row}>
      {counters.map(({ noun, value, onPress, step }) => (
        <Step key={noun} context={step}>
          <TouchableOpacityStep activeOpacity={0.65} onPress={onPress} style={styles.counter}>
            <Text category="label" style={styles.value}>
              {formatPrice(value)}{' '}
              <Text category="p2" appearance="hint" style={styles.label}>
                {tr(noun, { count: Math.min(value, THOUSAND) })}
              </Text>
            </Text>
          </TouchableOpacityStep>
        </Step>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: space(2), gap: space(1) },
  counter: { flexShrink: 1, justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: space(2) },
  value: { fontSize: 13 },
  label: { fontSize: 11 },
});
