import { StyleSheet, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { useFollow } from '../../social/people/follow';
import { CurrentUserCopilot, ProfileCopilotScreen } from '../../tours/tours';
import { ButtonStep, glyph, type IconStyle, MovingView, SendPostIconOutline, Step } from '../../ui';
import type { ProfileActions, ProfileUser } from './profileActions';

interface Props {
  user: ProfileUser;
  pending: boolean;
  actions: ProfileActions;
}

const pulse: CSSAnimationProperties = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.3 } },
  animationDuration: 500,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
};

const pulsingPlane = (style: IconStyle) => (
  <MovingView motion={pulse}>{SendPostIconOutline(style)}</MovingView>
);

/** The buttons of a profile: edit on the user's own, follow and message on others. */
export function ActionRow({ user, pending, actions }: Props) {
  const follow = useFollow();
  const button = { size: 'small', disabled: pending, style: styles.button } as const;

  if (user.currentUser) {
    return (
      <View style={styles.row}>
        <Step context={CurrentUserCopilot.getInstance().getContext('EditProfileButton')}>
          <ButtonStep {...button} status="basic" onPress={actions.onEditProfilePress}>
            {tr('screens.profile.edit')}
          </ButtonStep>
        </Step>
      </View>
    );
  }

  const tour = ProfileCopilotScreen.getInstance();
  const follows = user.meFollowingUser;
  const followText = tr(follows ? 'screens.profile.unfollow' : 'screens.profile.follow');
  return (
    <View style={styles.row}>
      <Step context={tour.getContext('FollowButton')}>
        <ButtonStep
          {...button}
          aria-label={followText}
          appearance={follows ? 'outline' : 'filled'}
          icon={glyph(follows ? 'person-remove-outline' : 'person-add')}
          onPress={() => follow(user)}
        >
          {pending ? undefined : followText}
        </ButtonStep>
      </Step>
      <Step context={tour.getContext('DirectMessageButton')}>
        <ButtonStep
          {...button}
          status="basic"
          icon={pending ? pulsingPlane : SendPostIconOutline}
          onPress={actions.onMessagePress}
        >
          {tr('screens.profile.message')}
        </ButtonStep>
      </Step>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space(2),
    padding: space(4),
    paddingTop: space(3),
    paddingBottom: space(1),
  },
  button: { flex: 1, paddingHorizontal: space(2) },
});
